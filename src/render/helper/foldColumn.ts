/** A column of collapsible rows. */

import type { Box, List, Node, Panel, VBox } from '#engine';
import { BindLSTip } from '../scrollHints';

interface Column {
  area: Panel;
  column: VBox;
  /** Its template is used for all rows. */
  pattern: List;
  /** Visible while there is more below. */
  more: Node;
}

/** Replaces all rows by one for each entry. */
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

/** Keeps the unfolded row in place while rows above it fold. */
function keepPlace(this: Panel, risen: number) {
  if (risen) this.vScrollBar.value -= risen;
}
