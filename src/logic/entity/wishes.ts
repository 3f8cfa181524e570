/** The ponds of the wish altar, and what a wish in them can bring. */

import { CmnTable } from '../tables/CmnTable';

/** The camps of each pond. */
export const PONDS: readonly (readonly number[])[] = [[1], [2], [3, 4]];
/** The kind of a wish in the first pond; the others follow. */
export const FIRST_POND = 13;

/** Chances hold until a day of the server; those are given that end next. */
export function chancesIn(pond: number, day: number) {
  const rows = CmnTable.GetLBList('szjiangliyulan_cp');
  const ofCamps = rows.filter(({ camp }) => PONDS[pond]!.includes(camp));
  const end = Math.min(...ofCamps.map(({ openday }) => openday).filter((last) => last >= day));
  return ofCamps.filter(({ openday }) => openday === end);
}
