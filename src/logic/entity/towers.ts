/** What the towers are asked for, and how often a day their floors are swept. For client and server. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { TryRule } from './tries';

/** What the babel tower is asked for with "7.20". */
export const BabelAct = { state: 0, fight: 1, sweep: 2 } as const;

/** What the trial tower is asked for with "16.24", and the purgatory tower with "16.63". */
export const TowerAct = { state: 0, fight: 1, buy: 3, sweep: 4, target: 5 } as const;

/** How many sweeps of the trial tower are for sale each day. */
const TRIAL_SWEEPS_SOLD = 2;

/** Sweeps cost about as many ingots as their goods are worth. `more` is what the VIP level adds to those for sale. */
export const trialSweeps = (more: number): TryRule => ({
  free: GlobalID.getVal(GameValue.trialSweeps),
  prices: [2],
  most: TRIAL_SWEEPS_SOLD + more,
});
export const purgatorySweeps = (): TryRule => ({
  free: GlobalID.getVal(GameValue.purgatorySweeps),
  prices: [5],
});
export const babelSweeps = (): TryRule => ({ free: GlobalID.getVal(GameValue.babelSweeps) });

/** A floor of the babel tower brings so many sweeps at once when it is won. */
export const FIRST_VICTORY = 3;
