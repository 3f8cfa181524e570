/** The monsters of a fight, each with its position. */

import { type Pair, pairsOf } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';

export const monstersIn = (insid: number): Pair[] =>
  pairsOf(GetLB('shuaguai_cp').find(insid)?.monInfo ?? '');
