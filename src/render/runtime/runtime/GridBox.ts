/**
 * Lays out its children in rows, sorted by tag. All further rows can be folded into the first one.
 */

import { Box, Ease, type Handler, handler, type Label, type Node, Tween } from '#engine';

export interface GridRow {
  /** Maximum number of children; all if undefined. */
  num?: number;
  /** Fills the row from the right. */
  dir?: boolean | number;
}

const FOLD_MS = 200;
const UNFOLD_MS = 300;
/**
 * Bottom edge of a folded box, and how far the top of its fold button is above the bottom edge, in
 * px.
 */
const FOLDED = 85;
const ANCHOR = 120;
/** Height beyond `ANCHOR` at which children fade out in half of the time, in px. */
const HALF_FADED = 90;
/** Unused space at the bottom of a child without a text, in px. */
const NO_TEXT = 10;

export class GridBox extends Box {
  /** Rows in the order in which they are stacked, see `Top`. */
  Cols: GridRow[] = [{}];
  SpaceX = 10;
  SpaceY = 10;
  /** Width of a cell, for rows that are filled from the right. */
  DEFAULT_W = 103;
  /** Called with the content's height after each layout. */
  changeHandler: Handler<[height: number]> | undefined;

  /** Sort key of the children, in ascending order. */
  orderOf: (child: Node) => number = ({ tag }) => tag ?? 0;

  private rowHeight = 0;
  private _top = true;
  /** Bottom edge of the last child. */
  private bottomEdge = 0;
  /** Position and size of each child at the last layout. */
  private readonly places = new Map<Node, { y: number; width: number; height: number }>();

  get Row(): number {
    return this.Cols.length;
  }
  /** Height of the rows; 0 uses the tallest child. */
  set defaultHeight(height: number) {
    this.rowHeight = height;
  }

  /** Whether rows are stacked downwards instead of upwards. */
  get Top(): boolean {
    return this._top;
  }
  set Top(top: boolean) {
    this._top = top;
    this.changeItems();
  }

  // ---- layout ----------------------------------------------------------------------------------

  /**
   * Only lays out again if children were added, removed or resized: hidden ones, such as folded
   * rows, keep their place.
   */
  protected override arrange() {
    const { children, places } = this;
    const isSame = (child: Node) => {
      const place = places.get(child);
      return place?.width === child.width && place.height === child.height;
    };
    if (children.length !== places.size || !children.every(isSame)) this.changeItems();
  }

  /** Call this after changing rows, gaps or tags. */
  changeItems() {
    const children = [...this.children].sort((a, b) => this.orderOf(a) - this.orderOf(b));
    const height = this.rowHeight || Math.max(0, ...children.map((child) => child.height));
    const most = Math.max(...this.Cols.map(({ num = 0 }) => num));
    const right = most * (this.DEFAULT_W + this.SpaceX);
    // A child that was removed while it was folded is still hidden.
    for (const child of children) {
      if (!this.places.has(child)) Object.assign(child, { visible: true, alpha: 1 });
    }
    this.places.clear();
    let next = 0;
    this.Cols.forEach(({ num = children.length, dir }, row) => {
      const inRow = children.slice(next, next + num);
      next += num;
      if (dir && !right) inRow.reverse();
      const y = row * (height + this.SpaceY) * (this._top ? 1 : -1);
      this.fillRow(inRow, y, dir ? right : 0);
    });
    for (const child of children.slice(next)) this.storePlace(child);
    this.changeHandler?.run(this.bottomEdge);
  }

  /** `right` is the start of a row that is filled from the right, otherwise 0. */
  private fillRow(children: readonly Node[], y: number, right: number) {
    let cursor = 0;
    for (const child of children) {
      child.pos(right ? right - cursor : cursor, y);
      cursor += child.width + this.SpaceX;
      this.storePlace(child);
      this.bottomEdge = y + child.height;
    }
  }

  private storePlace(child: Node) {
    this.places.set(child, { y: child.y, width: child.width, height: child.height });
  }

  // ---- folding ---------------------------------------------------------------------------------

  fold(isFolded = true) {
    this.fold2(isFolded);
  }

  /** Folds or unfolds the rows and moves the anchor, which is the fold button. */
  fold2(isFolded = true, anchor?: Node) {
    const bottom = isFolded ? this.foldRows() : this.unfoldRows();
    if (!anchor) return;
    Tween.clearAll(anchor);
    const done = handler(this, this.allowAnchor, [anchor]);
    const ease = isFolded ? Ease.quadOut : Ease.backOut;
    Tween.to(anchor, { y: bottom - ANCHOR }, FOLD_MS, { ease, done });
  }

  /** Folds the rows without an animation, after the children have changed. */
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
    const fade = FOLD_MS / (1 + Math.max(0, this.bottomEdge - ANCHOR) / HALF_FADED);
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

  /** Returns the bottom edge of the lowest child. */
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

/** Some icons have their remaining time below. */
function hasText(child: Node): boolean {
  const label = child.getChildByName<Label>('time');
  return !!label?.visible && !!label.text;
}
