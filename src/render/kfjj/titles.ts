/** What those are called who have come so far on the ladder. */

import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

/** By the place from 0 on; nothing for who isn't on it. */
export function titleOf(place: number): string {
  const row = CmnTable.GetLBList('tiantititle_cp').find(({ rank }) => place < rank);
  return place >= 0 && row ? LT(row.id) : '';
}
