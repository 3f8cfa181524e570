/** What the gift of each VIP level costs in ingots; it lies in `vipbase_cp`. */

import levels from './vipbase_cp/levels';

/** Everybody may buy the first one. */
const FIRST = 10;

export default levels.map(({ vip等级: vip }) => ({
  id: vip + 1,
  vip,
  money: 50 * vip || FIRST,
  orig: 5 * (50 * vip || FIRST),
}));
