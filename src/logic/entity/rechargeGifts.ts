/** Gifts for a day's recharge, shared by client and server. They depend on the server's age. */

import { CmnTable, type Row } from '../tables/CmnTable';

/** Rows have the last day of the server on which they apply. */
export function rechargeGiftsOf(day: number): Row<'hd_dayleichong_cp'>[] {
  const rows = CmnTable.GetLBList('hd_dayleichong_cp');
  const last = rows.find(({ daysOpen }) => daysOpen >= day)?.daysOpen;
  return rows.filter(({ daysOpen }) => daysOpen === last);
}
