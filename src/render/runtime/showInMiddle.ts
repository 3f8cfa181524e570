/** Centres a few cells of a list; if they don't fit, the list scrolls. */

import type { List } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';

const MAX_WIDTH = 570;
const CELL = 124;

/** `size` is that of a cell, and `room` the available width, in px. */
export function showInMiddle<Row = EntityItem>(
  list: List<Row>,
  items: readonly Row[],
  size = CELL,
  room = MAX_WIDTH,
) {
  list.width = Math.min(room, items.length * (size + list.spaceX) - list.spaceX);
  list.array = [...items];
}
