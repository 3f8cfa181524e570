/** The packs along the two roads of gifts, for client and server. */

import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/**
 * The packs of a road in a week since the player joined, counted from 0. Weeks that the table lacks
 * repeat the one before.
 */
export function packsIn(week: number, road: number): Row<'shunxulibao_cp'>[] {
  const weeks = CmnTable.GetLBList('shunxulibao_cp').map(({ round }) => round);
  const round = Math.max(...weeks.filter((one) => one <= week));
  return GetLB('shunxulibao_cp').where({ type: road, round });
}
