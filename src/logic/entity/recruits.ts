/**
 * Rules of seasonal recruiting. Client and server share the choice of payment, so that the server
 * takes what the button shows.
 */

import { GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB } from '../tables/CmnTable';

/** Type of the recruits among all random draws. */
export const RECRUIT = 131;
/** Id of the value with the number of recruits per day that can be paid for in ingots. */
const MAX_FOR_INGOTS = 1105;

export const ingotRecruits = () => GlobalID.getVal(MAX_FOR_INGOTS);

/**
 * Tickets are used first. If they don't suffice, ingots pay for all, provided the daily limit
 * allows it.
 */
export const paysIngots = (count: number, tickets: number, left: number) =>
  tickets < count && left >= count;

/** The next season; after the last one, they start over. */
export function nextSeason(periods: number, version: number) {
  const ofVersion = GetLB('xianshizhaomu_cp').where({ nor: version });
  return (
    ofVersion.find((season) => season.periods === periods + 1) ??
    ofVersion.find(({ loop }) => loop === 1)
  );
}

/** Odds of everything besides the season's heroes, from the rows that started last. */
export function recruitChances(day: number) {
  const rows = CmnTable.GetLBList('xianshigailv_cp');
  const last = Math.max(...rows.map((row) => row.day).filter((begins) => begins <= day));
  return rows.filter((row) => row.day === last);
}
