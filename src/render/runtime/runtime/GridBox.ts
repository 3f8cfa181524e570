/** Lays its children out in rows, by their tags, and folds all further rows into the first one. */

import { Box, Ease, type Handler, handler, type Label, type Node, Tween } from '#engine';

export interface GridRow {
  /** How many children it takes; without a number, all. */
  num?: number;
  /** Whether it is filled from the right. */
  dir?: boolean | number;
}

const FOLD_MS = 200;
const UNFOLD_MS = 300;
/** How low a folded box reaches, and how far above that edge the button hangs that folds it. */
const FOLDED = 85;
const ANCHOR = 120;
/** A box that is so much higher than the anchor hangs has faded in half of the time. */
const HALF_FADED = 90;
/** What a child without a text below it leaves free. */
const NO_TEXT = 10;

export class GridBox extends Box {
  /** The rows, the top one first. */
  Cols: GridRow[] = [{}];
  SpaceX = 10;
  SpaceY = 10;
  /** Width of a place, by which rows that are filled from the right are measured. */
  DEFAULT_W = 103;
  /** Called with the height of the content after every layout. */
  changeHandler: Handler<[height: number]> | undefined;

  /** By which its children follow one another, the lowest first. */
  orderOf: (child: Node) => number = ({ tag }) => tag ?? 0;

  private rowHeight = 0;
  private _top = true;
  /** Lower edge of the child that was placed last. */
  private reach = 0;
  /** Where the layout put each child. */
  private readonly places = new Map<Node, { y: number; width: number; height: number }>();

  get Row(): number {
    return this.Cols.length;
  }
  /** Height of the rows; 0 for that of the tallest child. */
  set defaultHeight(height: number) {
    this.rowHeight = height;
  }

  /** Whether the rows follow each other downwards, not upwards. */
  get Top(): boolean {
    return this._top;
  }
  set Top(top: boolean) {
    this._top = top;
    this.changeItems();
  }

  // ---- layout ----------------------------------------------------------------------------------

  /** Children that only hide, as folding does, keep their places. */
  protected override arrange() {
    const { children, places } = this;
    const isSame = (child: Node) => {
      const place = places.get(child);
      return place?.width === child.width && place.height === child.height;
    };
    if (children.length !== places.size || !children.every(isSame)) this.changeItems();
  }

  /** Lays everything out; needed after rows, gaps or tags have changed. */
  changeItems() {
    const children = [...this.children].sort((a, b) => this.orderOf(a) - this.orderOf(b));
    const height = this.rowHeight || Math.max(0, ...children.map((child) => child.height));
    const most = Math.max(...this.Cols.map(({ num = 0 }) => num));
    const right = most * (this.DEFAULT_W + this.SpaceX);
    this.places.clear();
    let next = 0;
    this.Cols.forEach(({ num = children.length, dir }, row) => {
      const inRow = children.slice(next, next + num);
      next += num;
      if (dir && !right) inRow.reverse();
      const y = row * (height + this.SpaceY) * (this._top ? 1 : -1);
      this.fillRow(inRow, y, dir ? right : 0);
    });
    for (const child of children.slice(next)) this.note(child);
    this.changeHandler?.run(this.reach);
  }

  /** With a right edge, the row begins there. */
  private fillRow(children: readonly Node[], y: number, right: number) {
    let cursor = 0;
    for (const child of children) {
      child.pos(right ? right - cursor : cursor, y);
      cursor += child.width + this.SpaceX;
      this.note(child);
      this.reach = y + child.height;
    }
  }

  private note(child: Node) {
    this.places.set(child, { y: child.y, width: child.width, height: child.height });
  }

  // ---- folding ---------------------------------------------------------------------------------

  fold(isFolded = true) {
    this.fold2(isFolded);
  }

  /** Folds or unfolds the rows; the anchor, which is the button for it, goes along. */
  fold2(isFolded = true, anchor?: Node) {
    const bottom = isFolded ? this.foldRows() : this.unfoldRows();
    if (!anchor) return;
    Tween.clearAll(anchor);
    const done = handler(this, this.allowAnchor, [anchor]);
    const ease = isFolded ? Ease.quadOut : Ease.backOut;
    Tween.to(anchor, { y: bottom - ANCHOR }, FOLD_MS, { ease, done });
  }

  /** Folds the rows without any motion, after the children have changed. */
  showFirstRow() {
    for (const child of this.children) {
      const y = this.places.get(child)?.y ?? 0;
      Tween.clearAll(child);
      Object.assign(child, { y, visible: !y, alpha: Number(!y), mouseEnabled: true });
    }
  }

  private allowAnchor(anchor: Node) {
    anchor.mouseEnabled = true;
    if (anchor instanceof Box) anchor.disabled = false;
  }

  private foldRows(): number {
    const fade = FOLD_MS / (1 + Math.max(0, this.reach - ANCHOR) / HALF_FADED);
    for (const child of this.children) {
      if (!this.places.get(child)?.y) {
        child.visible = true;
        continue;
      }
      child.mouseEnabled = false;
      Tween.clearAll(child);
      Tween.to(child, { alpha: 0 }, fade, { ease: Ease.linear });
      const done = handler(this, this.hide, [child]);
      Tween.to(child, { y: 0 }, FOLD_MS, { ease: Ease.linear, done });
    }
    return FOLDED;
  }

  private hide(child: Node) {
    child.visible = false;
    child.mouseEnabled = true;
  }

  /** Gives the lower edge of the lowest child. */
  private unfoldRows(): number {
    let lowest = FOLDED;
    for (const child of this.children) {
      child.visible = true;
      const y = this.places.get(child)?.y;
      if (!y) continue;
      Tween.clearAll(child);
      child.mouseEnabled = true;
      Tween.to(child, { alpha: 1 }, UNFOLD_MS);
      Tween.to(child, { y }, UNFOLD_MS, { ease: Ease.backOut });
      lowest = Math.max(lowest, y + child.height - (hasText(child) ? 0 : NO_TEXT));
    }
    return lowest;
  }
}

/** Some icons tell below them how much time is left. */
function hasText(child: Node): boolean {
  const label = child.getChildByName<Label>('time');
  return !!label?.visible && !!label.text;
}
