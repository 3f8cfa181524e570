/** Which gifts for a day's recharge there are, for client and server: they go by the age of the server. */

import { CmnTable, type Row } from '../tables/CmnTable';

/** Each row says up to which of the server's days it stands. */
export function rechargeGiftsOf(day: number): Row<'hd_dayleichong_cp'>[] {
  const rows = CmnTable.GetLBList('hd_dayleichong_cp');
  const last = rows.find(({ daysOpen }) => daysOpen >= day)?.daysOpen;
  return rows.filter(({ daysOpen }) => daysOpen === last);
}
