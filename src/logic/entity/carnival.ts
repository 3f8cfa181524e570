/** What client and server agree on about the carnival's wheel. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { type Pair, pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import type { Reward } from './activities';

/** What "28.221" asks for: the bounty on the boss of the first days. */
export const CarnivalBounty = { gift: 0, fight: 1 } as const;

/** How many tickets the next turn costs, after so many; more than anybody has behind the last. */
export const drawCost = (turns: number): number =>
  StrUtils.GetNumArr(GlobalID.getStrVal(GameValue.carnivalPrices), '|')[turns] ??
  Number.POSITIVE_INFINITY;

/** What lies around the wheel, from the top on. */
export const prizesOf = ([first]: readonly Reward[]): Pair[] => pairsOf(first?.rwd0 ?? '');
