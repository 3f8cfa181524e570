/** Dates of the arena's season, such as "12.21-12.27", in China's calendar. */

import { beginOf, dayOf } from '#utils/calendar';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';

const DAYS = 7;
const DATE = 102141;

/**
 * Rounds to the nearest midnight, at which the season ends, because the remaining time may arrive
 * late.
 */
export function seasonDays(lefttime: number): string {
  const next = dayOf(serverSeconds() + lefttime + 12 * HOUR);
  const dateOf = (day: number) => chinaDate(LT(DATE), beginOf(day) * SECOND);
  return `${dateOf(next - DAYS)}-${dateOf(next - 1)}`;
}
