/** The ladder's rules, for client, server and tables. Its places count from 0 on. */

import type { TryRule } from './tries';

/** For how many places the table has somebody. */
export const PLACES = 500;
/** How high a place from 1 on is, from 1 for the first to 0 for the last: at the top the steps are steep. */
export const heightOf = (place: number): number =>
  (1 - Math.log(Math.min(place, PLACES)) / Math.log(PLACES)) ** 1.5;
/** Who stands at a place is about this strong. */
export const levelAt = (place: number): number => 30 + 130 * heightOf(place);

export const challenges: TryRule = { free: 5, prices: [20, 30, 40] };
/** Worships a day. */
export const WORSHIPS = 3;
