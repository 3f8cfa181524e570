/** What lies in the packs for seven days of coming. */

import { smallGifts, worthOf } from '../../activities/make';
import { DAYS, freePack, paidPack, ROUNDS } from '../sevendayprize_cp';

const INGOTS = 2;
const FRIENDS = 207011;
const PREMIUM = 207012;

/** A newcomer's premium summons, day by day. */
const SUMMONS = [2, 2, 3, 3, 4, 6, 10];
/**
 * Units of money for the paid pack, read with day - 1: day 7 takes 12.
 */
export const UNITS = [1, 1, 3, 3, 6, 6, 12];

/**
 * Day 3 of round 1 gives 207012_3. Later rounds take that day's small gift, or one 207011 and five
 * ingots where the list has none.
 */
const freeGoods = (round: number, day: number) => {
  if (round === 1) return `${PREMIUM}_${SUMMONS[day - 1]}`;
  return smallGifts[day - 1] ?? `${FRIENDS}_1|${INGOTS}_5`;
};

export default ROUNDS.flatMap((round) =>
  DAYS.flatMap((day) => {
    const pack = { 类型: 0, 限购次数: 1, 礼包名称: `第${day}天` };
    // Each number serves as both 序号 and 充值档位 of its row.
    const [free, paid] = [freePack(round, day), paidPack(round, day)];
    return [
      { ...pack, 序号: free, 充值档位: free, 奖励道具: freeGoods(round, day) },
      { ...pack, 序号: paid, 充值档位: paid, 奖励道具: worthOf(UNITS[day - 1]!, { times: 5 }) },
    ];
  }),
);
