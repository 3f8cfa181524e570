/**
 * Slots for crown, robe, belt and boots, which only the leader has. They open with the leader's
 * stars.
 */

import { GetLB } from '../tables/CmnTable';

export const LEADER_PLACES = [6, 7, 8, 9] as const;
/** Offset of their rows in the table. */
const TO_ROW = 15;

export const isLeaders = (place: number) => place >= LEADER_PLACES[0];

/** Stars that the leader needs for a slot; 0 for slots that every hero has. */
export function starsFor(place: number): number {
  if (!isLeaders(place)) return 0;
  const row = GetLB('opengrids_cp').find(place + TO_ROW);
  return row?.star ?? Number.POSITIVE_INFINITY;
}
