/** Ranges of the server list; the selected one is highlighted. */

import { List } from '#engine';
import type { SrvSecItem } from './SrvSecItem';

export class SrvSecList<Row = any, Entry = Row> extends List<Row, Entry> {
  protected override markCell(cell: SrvSecItem, isSelected: boolean) {
    cell.mark(isSelected);
  }
}
