/** The ponds of the wish altar, and what a wish in them can bring. */

import { CmnTable } from '../tables/CmnTable';
import { holdingOn } from './odds';

/** The camps of each pond. */
export const PONDS: readonly (readonly number[])[] = [[1], [2], [3, 4]];
/** The kind of a wish in the first pond; the others follow. */
export const FIRST_POND = 13;

/** The last of the altar's own kinds; those for somebody chosen have later numbers. */
const LAST_KIND = 17;

export const isWish = (kind: number) => kind >= FIRST_POND && kind <= LAST_KIND;

/** From this VIP level on ten can be wished for at once, before the feature is open. */
export const TEN_VIP = 11;

export function chancesIn(pond: number, day: number) {
  const rows = CmnTable.GetLBList('szjiangliyulan_cp');
  return holdingOn(
    day,
    rows.filter(({ camp }) => PONDS[pond]!.includes(camp)),
  );
}
