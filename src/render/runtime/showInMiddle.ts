/** Centres a few items in a popup; if they don't fit, the list scrolls. */

import type { List } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';

const MAX_WIDTH = 570;
const CELL = 124;

/** `size` is that of a cell, in px. */
export function showInMiddle(list: List, items: readonly EntityItem[], size = CELL) {
  list.width = Math.min(MAX_WIDTH, items.length * (size + list.spaceX) - list.spaceX);
  list.array = [...items];
}
