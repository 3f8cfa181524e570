/** Weeks and months in China, by the numbers that `world.today` gives to days. */

import { DAY } from '#utils/seconds';
import type { World } from './feature';

/** Days are counted from a Thursday; weeks begin on Mondays. */
const MONDAY = 3;

/** The number of the week in which a day lies. */
export const weekOf = (day: number) => Math.floor((day + MONDAY) / 7);

/** The month, as in "2031-05". */
export const monthOf = (day: number) => new Date(day * DAY * 1000).toISOString().slice(0, 7);

/** When the next week begins, in seconds since 1970. */
export const nextWeek = ({ today, tomorrow }: World) =>
  tomorrow + (6 - ((today + MONDAY) % 7)) * DAY;
