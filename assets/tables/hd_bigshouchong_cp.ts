/**
 * For all that was ever paid: at each of three sums a hero, and more on the two days that follow.
 */

import { goods } from '#balance';
import { gift } from '../activities/make';

/**
 * `hero` is his contract and `model` how he looks in panels; `coins` the goods that one can buy for
 * it.
 */
const tiers = [
  { units: 6, hero: 411004, model: 100450, coins: 1, rest: [5, 3, 3] },
  { units: 30, hero: 411006, model: 100650, coins: 2, rest: [1, 1, 1] },
  { units: 98, hero: 411016, model: 101650, coins: 0, rest: [0.5, 0.8, 0.8] },
];
const PEACHES = 480011;
const SUMMONS = [207011, 207012, 207012];

export default tiers.flatMap(({ units, hero, model, coins, rest }, tier) =>
  rest.map((times, at) => ({
    排序: 10 * tier + at + 1,
    累计登陆天数: at + 1,
    累充类型: tier + 1,
    奖励: at
      ? gift(20 * units * times, SUMMONS[tier])
      : `${hero}_1|${goods(20 * units * times, PEACHES)}`,
    文本: `${units}元`,
    需求充值金额: units,
    期数: 1,
    充值id: coins,
    模型id: model,
  })),
);
