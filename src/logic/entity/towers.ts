/** Rules of the towers, shared by client and server: requests and daily sweeps. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { TryRule } from './tries';

/** Request types of "7.20", for the babel tower. */
export const BabelAct = { state: 0, fight: 1, sweep: 2 } as const;

/** Request types of "16.24" for the trial tower, and "16.63" for the purgatory tower. */
export const TowerAct = { state: 0, fight: 1, buy: 3, sweep: 4, target: 5 } as const;

/** Trial tower sweeps for sale per day. */
const TRIAL_SWEEPS_SOLD = 2;

/**
 * Sweeps cost about as many ingots as their rewards are worth. `more` is the number of extra sweeps
 * for sale to VIPs.
 */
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
