/** Days and hours as clocks in China show them, wherever the device is; times are in seconds since 1970. */

import { DAY, HOUR } from './seconds';

/** China's clocks are so much ahead of UTC. */
export const AHEAD = 8 * HOUR;
/** Days are counted from a Thursday; weeks begin on Mondays. */
export const MONDAY = 3;

/** The number of the day to which a time belongs, and when a day begins. */
export const dayOf = (time: number) => Math.floor((time + AHEAD) / DAY);
export const beginOf = (day: number) => day * DAY - AHEAD;

/** From Monday, 1, to Sunday, 7. */
export const weekdayOf = (day: number) => ((day + MONDAY) % 7) + 1;

/** The number of the week in which a day lies. */
export const weekOf = (day: number) => Math.floor((day + MONDAY) / 7);

/** The hour of the day; 20.5 is half past eight. */
export const hourOf = (time: number) => ((time + AHEAD) % DAY) / HOUR;
