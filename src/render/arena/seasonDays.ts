/** The days of the arena's season, "12.21-12.27", by China's calendar wherever the device is. */

import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';

/** A season is named by its days, from its first to its last. */
const SIX_DAYS = 518_400_000;
const BEFORE_END = 10_000;
const DATE = 102141;

export function seasonDays(lefttime: number): string {
  const end = serverNow() + lefttime * SECOND - BEFORE_END;
  const dateOf = (ms: number) => chinaDate(LT(DATE), ms);
  return `${dateOf(end - SIX_DAYS)}-${dateOf(end)}`;
}
