/**
 * Funds for holders of a month card: some ingots at once, then something on each of twenty days.
 * Two rounds take turns.
 */

import { goods } from '#balance';

const UNIT = 20;
const TIMES = 8;
const DAYS = 20;
const INGOTS = 2;
const SUMMON = 207012;

const FUNDS = [
  { type: 3, units: 30, goods: 3911, cheap: 3913, picture: 'fund_month.jpg' },
  { type: 4, units: 68, goods: 3912, cheap: 3914, picture: 'fund_rich.jpg' },
];
/** Every fifth day brings summons, the others these. */
const ROUNDS = [
  [INGOTS, 480011, 206193, 480002],
  [480012, INGOTS, 206101, 480011],
];

export default FUNDS.flatMap((fund, at) =>
  ROUNDS.flatMap((things, round) => {
    const all = fund.units * UNIT * TIMES;
    const atOnce = fund.units * 10;
    const each = (all - atOnce * 2) / DAYS;
    return Array.from({ length: DAYS }, (_, day) => {
      const thing = things[day % 5];
      return {
        序号: at * 1000 + round * 100 + day + 1,
        类型: fund.type,
        轮数: round + 1,
        奖励排序: day + 1,
        可领奖励: thing ? goods(each * 0.75, thing) : goods(each * 2, SUMMON),
        折扣持续时间天: 3,
        折扣档位: fund.cheap,
        常规充值档位: fund.goods,
        总价值: all / 2,
        立即获得元宝数量: atOnce,
        背景资源图: fund.picture,
        倍数资源: `${TIMES}倍`,
      };
    });
  }),
);
