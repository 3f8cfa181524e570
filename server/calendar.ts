/** Weeks and months in China time, for day numbers as in `world.today`. */

import { beginOf, dayOf, weekdayOf, weekOf } from '#utils/calendar';
import { DAY, HOUR } from '#utils/seconds';

export { beginOf, dayOf, weekdayOf, weekOf };

/** The month as "2031-05". */
export const monthOf = (day: number) => new Date(day * DAY * 1000).toISOString().slice(0, 7);

/**
 * The next time after `after` (seconds since 1970) at which it is one of these hours in China; 20.5
 * is 20:30. Optionally only on some weekdays: `nextTime(began, [20], [7])` is the next Sunday at
 * 20:00.
 */
export function nextTime(
  after: number,
  hours: readonly number[],
  weekdays: readonly number[] = [1, 2, 3, 4, 5, 6, 7],
): number {
  for (let day = dayOf(after); ; day++) {
    const times = hours.map((hour) => beginOf(day) + hour * HOUR);
    const next = times.find((time) => time > after);
    if (next && weekdays.includes(weekdayOf(day))) return next;
  }
}

/** The next midnight, and the next Monday's. Seasons end at these. */
export const nextDay = (after: number) => nextTime(after, [0]);
export const nextWeek = (after: number) => nextTime(after, [0], [1]);
