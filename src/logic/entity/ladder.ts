/** The ladder's rules, for client, server and tables. Its places count from 0 on. */

import { heightOf } from './arena';
import type { TryRule } from './tries';

/** What "31.20" asks for. */
export const LadderAsk = { screen: 0, fight: 1, targets: 2, buy: 3, worship: 4, quick: 5 } as const;

/** For how many places the table has somebody. */
export const PLACES = 500;
/** Who stands at a place, from 1 on, is about this strong. */
export const levelAt = (place: number): number => 30 + 130 * heightOf(place, PLACES);

export const challenges: TryRule = { free: 5, prices: [20, 30, 40] };
/** Worships a day. */
export const WORSHIPS = 3;
