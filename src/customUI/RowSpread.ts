/** Spreads out the rows of a short list, so that less empty paper remains below them. */

import type { List, Node } from '#engine';

/** Maximum growth of rows, and of the gaps between them. */
const TALLER = 0.3;
const APART = 14;

export class RowSpread {
  /** Gap between rows in the scene. */
  readonly space: number;
  private grown = 0;
  /** Position and height of row backgrounds in the scene. */
  private readonly grounds = new WeakMap<Node, { y: number; height: number }>();

  constructor(private readonly list: List) {
    this.space = list.spaceY;
    list.on('render', this, (row: Node) => this.stretch(row, this.grown / row.scaleY));
  }

  /** Height of the list without spreading. */
  get room(): number {
    return this.list.height + this.grown / 2;
  }

  /** Free height below the rows without spreading. */
  get free(): number {
    const { lines, cellHeight } = this.list.grid;
    return this.room - lines * (cellHeight + this.space) + this.space;
  }

  /** Maximum additional height. */
  get max(): number {
    const { lines, cellHeight } = this.list.grid;
    return lines * Math.round(cellHeight * TALLER) + (lines - 1) * APART;
  }

  /** Uses all free space. */
  fill() {
    this.spread(Math.min(1, Math.max(0, this.free) / this.max));
  }

  /**
   * Applies a fraction of the maximum, from 0 to 1. The backgrounds grow at both ends; their
   * contents are positioned by the rows and stay in place. Only a part named `tall` takes its
   * contents along: they follow by their `top` and `bottom`.
   */
  spread(share: number) {
    const { list } = this;
    const grown = 2 * Math.round((list.grid.cellHeight * TALLER * share) / 2);
    const space = this.space + grown + Math.round(APART * share);
    if (space === list.spaceY) return;
    const lower = (grown - this.grown) / 2;
    this.grown = grown;
    list.spaceY = space;
    // Last, as it may trigger another layout.
    list.top! += lower;
  }

  private stretch(row: Node, grown: number) {
    for (const part of row.children) {
      if (part.height < row.height) continue;
      // The background may be nested in a part that fills the row.
      if (part.children.length && part.name !== 'tall') {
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
