/** The packs along the two roads of gifts, for client and server. */

import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/**
 * The packs of a road in a week since the player joined, counted from 0. The last week of the table
 * repeats.
 */
export function packsIn(week: number, road: number): Row<'shunxulibao_cp'>[] {
  const last = CmnTable.GetLBList('shunxulibao_cp').at(-1)!.round;
  return GetLB('shunxulibao_cp').where({ type: road, round: Math.min(week, last) });
}
