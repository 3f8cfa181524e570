/** A list that goes down to the lower edge of a page whose picture stays where it is: where it has few rows, they spread. */

import { List } from '#engine';
import { RowSpread } from './RowSpread';

export class SpreadingList<Row = any, Entry = Row> extends List<Row, Entry> {
  private rows: RowSpread | undefined;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    this.rows ??= new RowSpread(this);
    for (const part of [this, this.content]) {
      part.off('resize', this.rows);
      if (displayed) part.on('resize', this.rows, this.rows.fill);
    }
    if (displayed) this.rows.fill();
  }
}
