/** The stretches of the list of servers; the chosen one is lit. */

import { List } from '#engine';
import type { SrvSecItem } from './SrvSecItem';

export class SrvSecList<Row = any, Entry = Row> extends List<Row, Entry> {
  protected override markCell(cell: SrvSecItem, isSelected: boolean) {
    cell.mark(isSelected);
  }
}
