/** The ponds of the wish altar, and what a wish in them can bring. */

import { CmnTable, GetLB } from '../tables/CmnTable';
import { holdingOn } from './odds';
import { isSameByCamp } from './starRules';

/** The camps of each pond. */
export const PONDS: readonly (readonly number[])[] = [[1], [2], [3, 4]];
/** The kind of a wish in the first pond; the others follow. */
export const FIRST_POND = 13;

/** The last of the altar's own kinds; those for somebody chosen have later numbers. */
const LAST_KIND = 17;

export const isWish = (kind: number) => kind >= FIRST_POND && kind <= LAST_KIND;

/** From this VIP level on ten can be wished for at once, before the feature is open. */
export const TEN_VIP = 11;

/** Where a hero comes from, or anybody for whom an item stands in; the first pond for all other things. */
export function pondOf(thing: number): number {
  const standIn = GetLB('herogradereplacecards_cp').find(thing);
  const wanted = standIn?.camp ?? GetLB('wuping_cp_utf8').find(thing)?.fakeCamp ?? 0;
  const isWanted = (camp: number) => isSameByCamp(camp, wanted, 0, 0);
  return Math.max(
    0,
    PONDS.findIndex((camps) => camps.some(isWanted)),
  );
}

export function chancesIn(pond: number, day: number) {
  const rows = CmnTable.GetLBList('szjiangliyulan_cp');
  return holdingOn(
    day,
    rows.filter(({ camp }) => PONDS[pond]!.includes(camp)),
  );
}
