/**
 * Button that collapses a grid of icons to its first row. Shows the red dot of hidden icons, and
 * stores the state on the device.
 */

import { handler, storage, Tween } from '#engine';
import type { Views } from '#views';
import type { GridBox } from '../runtime/runtime/GridBox';
import { RedDotBinder } from './RedDotBinder';

/** The gap leaves room for a countdown below the icons. */
export const ICON_HEIGHT = 100;
export const ICON_GAP = 24;
export const FOLD_MS = 300;

type Button = Pick<Views['actIcons'], 'btnFold2' | 'boxFoldDot' | 'foldDot'>;

export class IconFold {
  isUnfolded: boolean;
  private dots: readonly number[] = [];

  /** `key` is the storage key of the state. */
  constructor(
    private readonly button: Button,
    private readonly grids: readonly GridBox[],
    private readonly key: string,
  ) {
    this.isUnfolded = storage.getItem(key) === '1';
    this.turnArrow();
  }

  /** Height of the visible icons, if the grid has this many rows. */
  foot(rows: number): number {
    return (this.isUnfolded ? rows : 1) * (ICON_HEIGHT + ICON_GAP);
  }

  /** Called after layout. `dots` are the red dots of the icons below the first row. */
  laidOut(rows: number, hasMore: boolean, dots: readonly number[]) {
    const { btnFold2, boxFoldDot, foldDot } = this.button;
    btnFold2.visible = hasMore;
    btnFold2.y = this.foot(rows);
    boxFoldDot.visible = !this.isUnfolded;
    for (const dot of this.dots) RedDotBinder.releaseRD(foldDot, dot);
    this.dots = dots;
    foldDot.visible = false;
    for (const dot of dots) RedDotBinder.DBind(foldDot, dot);
    if (!this.isUnfolded) for (const grid of this.grids) grid.showFirstRow();
  }

  /** Expands or collapses the grid. */
  toggle(rows: number) {
    const { btnFold2, boxFoldDot } = this.button;
    this.isUnfolded = !this.isUnfolded;
    storage.setItem(this.key, this.isUnfolded ? '1' : '0');
    btnFold2.mouseEnabled = false;
    boxFoldDot.visible = !this.isUnfolded;
    this.turnArrow();
    for (const grid of this.grids) grid.fold2(!this.isUnfolded);
    Tween.to(btnFold2, { y: this.foot(rows) }, FOLD_MS, { done: handler(this, this.moved) });
  }
  private moved() {
    this.button.btnFold2.mouseEnabled = true;
  }
  private turnArrow() {
    this.button.btnFold2.getChildByName('arrow')!.rotation = this.isUnfolded ? -90 : 90;
  }
}
