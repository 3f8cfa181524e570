/** A row that unfolds at a tap on its head, and folds the one beside it that was open. */

import { Box, Tween } from '#engine';

declare module '#engine' {
  interface NodeEvents {
    /** A row has unfolded or folded, and lies so many pixels higher than before. */
    expend: [risen: number];
  }
}

const TURN_MS = 200;

export abstract class FoldBox extends Box {
  _extend = false;
  /** Its height when it is folded. */
  private least = 0;

  created() {
    this.least = this.height;
    this.title.on('click', this, this.toggle);
  }

  /** How high it is when it has unfolded. */
  protected abstract get fullHeight(): number;

  /** What is always seen, and what unfolds. */
  protected get title() {
    return this.getChildByName<Box>('detail')!;
  }
  protected get rest() {
    return this.getChildByName<Box>('cont')!;
  }

  /** Whether it is folded. */
  get extend(): boolean {
    return this._extend;
  }
  set extend(isFolded) {
    const { y } = this;
    this._extend = isFolded;
    if (!isFolded) this.foldOthers();
    this.draw(isFolded);
    this.emit('expend', y - this.y);
  }
  private toggle() {
    this.extend = !this.extend;
  }
  private foldOthers() {
    for (const other of this.parent?.children ?? []) {
      if (other !== this && other instanceof FoldBox && !other.extend) other.extend = true;
    }
  }

  protected draw(isFolded: boolean) {
    this.height = this.getChildByName('bg')!.height = isFolded ? this.least : this.fullHeight;
    this.rest.visible = !isFolded;
    this.rest.alpha = 0;
    Tween.to(this.rest, { alpha: 1 }, TURN_MS);
    Tween.to(this.title.getChildByName('arrow')!, { rotation: isFolded ? 0 : 180 }, TURN_MS);
  }
}
