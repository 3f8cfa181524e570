/**
 * A list that extends to the bottom of a page with a fixed picture. If there are few rows, they
 * spread out; if the cells fit into fewer columns, they are enlarged.
 */

import { List, type Node } from '#engine';
import { enlarge } from './enlarge';
import { RowSpread } from './RowSpread';

export class SpreadingList<Row = any, Entry = Row> extends List<Row, Entry> {
  /** Number of columns for few cells; 0 to keep their size. */
  fewColumns = 0;
  private rows: RowSpread | undefined;
  /** Values from the scene. */
  private usual: { columns: number; template: () => Node } | undefined;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    this.rows ??= new RowSpread(this);
    for (const part of [this, this.content]) {
      part.off('resize', this, this.fill);
      if (displayed) part.on('resize', this, this.fill);
    }
    if (displayed) this.fill();
  }

  private fill() {
    const { array, content, grid } = this;
    // The width changes first; wait for the height.
    if (!array.length || content.height !== grid.sizeOf(grid.lines).height) return;
    if (!this.changesColumns()) this.rows!.fill();
  }

  private changesColumns(): boolean {
    const { array, grid, fewColumns } = this;
    const { room, space } = this.rows!;
    if (!fewColumns) return false;
    this.usual ??= { columns: this.repeatX, template: this.template! };
    const { columns, template } = this.usual;
    const larger = this.widthIn(fewColumns) / this.widthIn(columns);
    const height = grid.cellHeight * (this.repeatX === columns ? larger : 1);
    const areFew = Math.ceil(array.length / fewColumns) * (height + space) - space <= room;
    if (this.repeatX === (areFew ? fewColumns : columns)) return false;
    this.repeatX = areFew ? fewColumns : columns;
    this.template = areFew ? () => enlarge(template(), larger) : template;
    return true;
  }

  /** Width of a cell for a number of columns. */
  private widthIn(columns: number): number {
    return (this.width + this.spaceX) / columns - this.spaceX;
  }
}
