/** Titles for ladder ranks. */

import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

/** The title for a rank from 0; empty if unranked. */
export function titleOf(place: number): string {
  const row = CmnTable.GetLBList('tiantititle_cp').find(({ rank }) => place < rank);
  return place >= 0 && row ? LT(row.id) : '';
}
