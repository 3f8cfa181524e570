/** Lets the few rows of a list grow and lie further apart, so that less paper stays bare below them. */

import type { List, Node } from '#engine';

/** Rows become so much higher at most, and lie so much further apart. */
const TALLER = 0.3;
const APART = 14;

export class RowSpread {
  /** Between the rows, as the scene says. */
  readonly space: number;
  private grown = 0;
  /** As the rows' scene has them. */
  private readonly grounds = new WeakMap<Node, { y: number; height: number }>();

  constructor(private readonly list: List) {
    this.space = list.spaceY;
    list.on('render', this, (row: Node) => this.stretch(row, this.grown / row.scaleY));
  }

  /** How high the list is where its rows are as usual. */
  get room(): number {
    return this.list.height + this.grown / 2;
  }

  /** What the rows would leave free below them if they were as usual. */
  get free(): number {
    const { lines, cellHeight } = this.list.grid;
    return this.room - lines * (cellHeight + this.space) + this.space;
  }

  /** How much more they can take. */
  get most(): number {
    const { lines, cellHeight } = this.list.grid;
    return lines * Math.round(cellHeight * TALLER) + (lines - 1) * APART;
  }

  /** Gives them all that is free. */
  fill() {
    this.spread(Math.min(1, Math.max(0, this.free) / this.most));
  }

  /**
   * Gives them a part of that, from 0 to 1. Their grounds reach out above and below; what lies on these is placed by the
   * rows, and stays where it is.
   */
  spread(share: number) {
    const { list } = this;
    const grown = 2 * Math.round((list.grid.cellHeight * TALLER * share) / 2);
    const space = this.space + grown + Math.round(APART * share);
    if (space === list.spaceY) return;
    const lower = (grown - this.grown) / 2;
    this.grown = grown;
    list.spaceY = space;
    // Last, as its new size may have its rows shared out again.
    list.top! += lower;
  }

  private stretch(row: Node, grown: number) {
    for (const part of row.children) {
      if (part.height < row.height) continue;
      // The ground may lie in a part that fills the row.
      if (part.children.length) {
        this.stretch(part, grown);
        continue;
      }
      const usual = this.grounds.get(part) ?? { y: part.y, height: part.height };
      this.grounds.set(part, usual);
      part.y = usual.y - grown / 2;
      part.height = usual.height + grown;
    }
  }
}
