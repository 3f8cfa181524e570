/** Fits the height of a `HeroPicker` to its heroes. Call it on opening, so that nothing moves later. */

import type { List, View } from '#engine';
import { fitRows } from './SharedWindow';

const COLUMNS = 4;
const ROW_HEIGHT = 168;
/** Height of the list in the highest window. */
const MAX_LIST_HEIGHT = 534;

export function fitHeroes(picker: View & { listCard: List }) {
  const { listCard } = picker;
  const around = picker.height - listCard.height;
  fitRows(picker, {
    rows: Math.ceil(listCard.array.length / COLUMNS),
    each: ROW_HEIGHT,
    around,
    maxHeight: around + MAX_LIST_HEIGHT,
    minRows: 2,
  });
}
