/** What a game of the king of gongs costs: a global value that names an item and how many of it. */

import { GlobalID } from '#enmu/GlobalID';
import { type Pair, pairsOf } from '#utils/pairs';

export const priceOf = (value: number): Pair => pairsOf(GlobalID.getStrVal(value))[0] ?? [0, 0];
