/** Rules of the endless trial that client and server share. */

import { type Pair, pairsOf, summed } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';

/** The endless trial's number among the rankings in "16.1". */
export const ENDLESS_RANKING = 104;

const MUCH_STRONGER = 1.3;

/** Whether a friend's hero may be hired: he must not be much stronger than the best of one's own. */
export const mayHire = (theirs: number, ownBest: number) => theirs <= ownBest * MUCH_STRONGER;

/** What some waves bring together. */
export function rewardsOf(first: number, last: number): Pair[] {
  const waves = Array.from({ length: Math.max(0, last - first + 1) }, (_, at) => first + at);
  return summed(waves.flatMap((wave) => pairsOf(GetLB('endlessfight_cp').find(wave)?.rwd ?? '')));
}
