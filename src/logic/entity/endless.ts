/** Rules of the endless trial, shared by client and server. */

import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, GetLB } from '../tables/CmnTable';

/** Number of its ranking in "16.1". */
export const ENDLESS_RANKING = 104;

const MUCH_STRONGER = 1.3;

/** Whether a friend's hero may be hired: it must not be much stronger than the player's best. */
export const mayHire = (theirs: number, ownBest: number) => theirs <= ownBest * MUCH_STRONGER;

/** Waves with a gift for reaching them for the first time. */
export const wavesWithGift = () =>
  CmnTable.GetLBList('endlessfight_cp').filter(({ firstRwd }) => pairsOf(firstRwd).length > 0);

/** Total rewards of a range of waves. */
export function rewardsOf(first: number, last: number): Pair[] {
  const waves = Array.from({ length: Math.max(0, last - first + 1) }, (_, at) => first + at);
  return summed(waves.flatMap((wave) => pairsOf(GetLB('endlessfight_cp').find(wave)?.rwd ?? '')));
}
