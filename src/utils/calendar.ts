/** Calendar in China's time zone, regardless of the device's; times are in seconds since 1970. */

import { DAY, HOUR } from './seconds';

/** Offset of China's time zone from UTC. */
export const AHEAD = 8 * HOUR;
/** Day 0 was a Thursday, and weeks start on Mondays. */
export const MONDAY = 3;

/** Number of the day of a time, and start time of a day. */
export const dayOf = (time: number) => Math.floor((time + AHEAD) / DAY);
export const beginOf = (day: number) => day * DAY - AHEAD;

/** From 1 (Monday) to 7 (Sunday). */
export const weekdayOf = (day: number) => ((day + MONDAY) % 7) + 1;

/** Number of the week of a day. */
export const weekOf = (day: number) => Math.floor((day + MONDAY) / 7);

/** Number of days in the month of a time. */
export function daysInMonth(time: number): number {
  const date = new Date((time + AHEAD) * 1000);
  return new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
}

/** Hour of the day with a fraction: 20.5 is half past eight. */
export const hourOf = (time: number) => ((time + AHEAD) % DAY) / HOUR;
