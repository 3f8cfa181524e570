/** The ladder's rules, for client, server and tables. Its places count from 0 on. */

import { heightOf } from './arena';
import type { TryRule } from './tries';

/** For how many places the table has somebody. */
export const PLACES = 500;
/** Who stands at a place, from 1 on, is about this strong. */
export const levelAt = (place: number): number => 30 + 130 * heightOf(place, PLACES);

/** The best place that the player at this screen has had, as the server tells it; -1 without one. */
export const ownBest = { place: -1 };

export const challenges: TryRule = { free: 5, prices: [20, 30, 40] };
/** Worships a day. */
export const WORSHIPS = 3;
