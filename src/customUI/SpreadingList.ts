/**
 * A list that goes down to the lower edge of a page whose picture stays where it is. Where it has few rows, they spread; where
 * it has so few cells that they fit into fewer columns, these are as much larger.
 */

import { List, type Node } from '#engine';
import { enlarge } from './enlarge';
import { RowSpread } from './RowSpread';

export class SpreadingList<Row = any, Entry = Row> extends List<Row, Entry> {
  /** Into how many columns few cells go; 0 where they stay as they are. */
  fewColumns = 0;
  private rows: RowSpread | undefined;
  /** As the scene has them. */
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
    // The content's width is told before its height.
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

  /** Of a cell, where there are so many columns. */
  private widthIn(columns: number): number {
    return (this.width + this.spaceX) / columns - this.spaceX;
  }
}
