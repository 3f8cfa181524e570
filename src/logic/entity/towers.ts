/** How often floors of the towers that were won can be swept in a day. For client and server. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { TryRule } from './tries';

/** `more` is what the VIP level adds to those for sale. */
export const trialSweeps = (more: number): TryRule => {
  const prices = [20, 40];
  return { free: GlobalID.getVal(GameValue.trialSweeps), prices, most: prices.length + more };
};
export const purgatorySweeps = (): TryRule => ({
  free: GlobalID.getVal(GameValue.purgatorySweeps),
  prices: [30],
});
export const babelSweeps = (): TryRule => ({ free: GlobalID.getVal(GameValue.babelSweeps) });

/** A floor of the babel tower brings so many sweeps at once when it is won. */
export const FIRST_VICTORY = 3;
