/** Weeks and months in China, by the numbers that `world.today` gives to days. */

import { beginOf, dayOf, weekdayOf, weekOf } from '#utils/calendar';
import { DAY, HOUR } from '#utils/seconds';

export { beginOf, dayOf, weekdayOf, weekOf };

/** The month, as in "2031-05". */
export const monthOf = (day: number) => new Date(day * DAY * 1000).toISOString().slice(0, 7);

/**
 * When clocks in China next show one of these hours, after a time in seconds since 1970; 20.5 is half past eight. Perhaps
 * only on some weekdays: `nextTime(began, [20], [7])` is Sunday evening.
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

/** When the next day begins, and the next week, after a time: seasons end by these. */
export const nextDay = (after: number) => nextTime(after, [0]);
export const nextWeek = (after: number) => nextTime(after, [0], [1]);
