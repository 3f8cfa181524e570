/** The season's recruits: what pays for them, so that the server takes what the button shows. */

import { GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB } from '../tables/CmnTable';

/** The recruits' number among all that is drawn by chance. */
export const RECRUIT = 131;
/** Global value: how many recruits a day can be paid with ingots. */
const MOST_FOR_INGOTS = 1105;

export const ingotRecruits = () => GlobalID.getVal(MOST_FOR_INGOTS);

/** Tickets go first; ingots pay when there are too few, as long as the day's number allows all of them. */
export const paysIngots = (count: number, tickets: number, left: number) =>
  tickets < count && left >= count;

/** The season after this one; after the last they begin anew. */
export function nextSeason(periods: number, version: number) {
  const ofVersion = GetLB('xianshizhaomu_cp').where({ nor: version });
  return (
    ofVersion.find((season) => season.periods === periods + 1) ??
    ofVersion.find(({ loop }) => loop === 1)
  );
}

/** All that can come besides the season's heroes: the rows that began last. */
export function recruitChances(day: number) {
  const rows = CmnTable.GetLBList('xianshigailv_cp');
  const last = Math.max(...rows.map((row) => row.day).filter((begins) => begins <= day));
  return rows.filter((row) => row.day === last);
}
