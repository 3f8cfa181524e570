/** The ponds of the wish altar, and the odds of their rewards. */

import { CmnTable, GetLB } from '../tables/CmnTable';
import { holdingOn } from './odds';
import { isSameByCamp } from './starRules';

export const PONDS: readonly (readonly number[])[] = [[1], [2], [3, 4]];
/** Kind of a wish in the first pond; the others follow. */
export const FIRST_POND = 13;

/** The last kind of the altar; wishes for a chosen hero have higher numbers. */
const LAST_KIND = 17;

export const isWish = (kind: number) => kind >= FIRST_POND && kind <= LAST_KIND;

/** From this VIP level on, players can make ten wishes at once before that is unlocked for all. */
export const TEN_VIP = 11;

/**
 * The pond that can grant a hero, or the hero that an item replaces; the first pond for everything
 * else.
 */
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
