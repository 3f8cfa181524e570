/** A column of rows that unfold. */

import type { Box, List, Node, Panel, VBox } from '#engine';
import { BindLSTip } from '../scrollHints';

interface Column {
  area: Panel;
  column: VBox;
  /** Its cell is the pattern for all rows. */
  pattern: List;
  /** Shows while there is more below. */
  more: Node;
}

/** Makes a row for each entry, in place of those that were there. */
export function fillColumn<Row>({ area, column, pattern, more }: Column, entries: readonly Row[]) {
  column.destroyChildren();
  for (const entry of entries) {
    const row = column.addChild(pattern.template!() as Box);
    row.dataSource = entry;
    row.on('expend', area, keepPlace);
  }
  area.refresh();
  area.scrollTo();
  BindLSTip(area, more);
}

/** The row that unfolds stays under the finger while what lies above it folds. */
function keepPlace(this: Panel, risen: number) {
  if (risen) this.vScrollBar.value -= risen;
}
