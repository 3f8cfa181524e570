/** Shows a few items in the middle of a popup; more than fit are scrolled. */

import type { List } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';

const MOST_WIDTH = 570;
const CELL = 124;

export function showInMiddle(list: List, items: readonly EntityItem[]) {
  list.width = Math.min(MOST_WIDTH, items.length * (CELL + list.spaceX) - list.spaceX);
  list.array = [...items];
}
