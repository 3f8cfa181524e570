/** Rules of the carnival's wheel, shared by client and server. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { type Pair, pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import type { Reward } from './activities';

/** Request types of "28.221", the boss bounty of the first days. */
export const CarnivalBounty = { gift: 0, fight: 1 } as const;

/** Tickets for the next spin after `turns` spins; infinite after the last. */
export const drawCost = (turns: number): number =>
  StrUtils.GetNumArr(GlobalID.getStrVal(GameValue.carnivalPrices), '|')[turns] ??
  Number.POSITIVE_INFINITY;

/** Prizes around the wheel, starting at the top. */
export const prizesOf = ([first]: readonly Reward[]): Pair[] => pairsOf(first?.rwd0 ?? '');
