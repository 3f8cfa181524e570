/** Rules of the ladder, shared by client, server and tables. Its ranks count from 0. */

import { heightOf } from './arena';
import type { TryRule } from './tries';

/** Request types of "31.20". */
export const LadderAsk = { screen: 0, fight: 1, targets: 2, buy: 3, worship: 4, quick: 5 } as const;

/** Where a record is shared, in "31.33". */
export const ShareTo = { guild: 0, world: 2 } as const;

/** Number of ranks that the table fills with opponents. */
export const PLACES = 500;
/** Approximate level of the opponent at a rank, counted from 1. */
export const levelAt = (place: number): number => 30 + 130 * heightOf(place, PLACES);

export const challenges: TryRule = { free: 5, prices: [20, 30, 40] };
/** Worships per day. */
export const WORSHIPS = 3;
