/** The places for crown, robe, belt and boots, which only the leader has: they open with his stars. */

import { GetLB } from '../tables/CmnTable';

export const LEADER_PLACES = [6, 7, 8, 9] as const;
/** How far the rows that open them lie behind them in the table. */
const TO_ROW = 15;

export const isLeaders = (place: number) => place >= LEADER_PLACES[0];

/** How many stars the leader needs for a place; 0 for those that every hero has. */
export function starsFor(place: number): number {
  if (!isLeaders(place)) return 0;
  const row = GetLB('opengrids_cp').find(place + TO_ROW);
  return row?.star ?? Number.POSITIVE_INFINITY;
}
