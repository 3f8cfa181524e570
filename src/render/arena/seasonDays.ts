/** The days of the arena's season, "12.21-12.27", by China's calendar wherever the device is. */

import { beginOf, dayOf } from '#utils/calendar';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';

const DAYS = 7;
const DATE = 102141;

/** It ends at midnight: the nearest one is meant, however late somebody has heard what is left of it. */
export function seasonDays(lefttime: number): string {
  const next = dayOf(serverSeconds() + lefttime + 12 * HOUR);
  const dateOf = (day: number) => chinaDate(LT(DATE), beginOf(day) * SECOND);
  return `${dateOf(next - DAYS)}-${dateOf(next - 1)}`;
}
