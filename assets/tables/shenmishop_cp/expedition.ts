/** What the stalls on the expedition's way sell, for the expedition's points or for ingots. */

import { worth } from '#balance';

const ON_THE_WAY = 1;
const [INGOTS, POINTS] = [2, 18];

/**
 * `off` is the tenths still to be paid: 8 leaves 80% of the price and shows 8折; without it the
 * price is full.
 */
const wares: readonly [id: number, count: number, name: string, currency: number, off?: number][] =
  [
    [206201, 1, '醒神汤', POINTS],
    [206202, 1, '必胜符', INGOTS],
    [480034, 4, '仙器灵砂', POINTS, 8],
    [480032, 4, '魔方碎片', POINTS, 8],
    [480001, 4, '初级突破丹', POINTS, 7],
    [480011, 2, '技能秘籍', INGOTS, 8],
    [480012, 1, '天赋符文', INGOTS, 7],
    [206087, 2, '灵魄', INGOTS, 7],
    [430038, 1, '高级铸灵石', POINTS, 7],
  ];

/**
 * Ids follow the order of `wares`, from 101 on, so a ware put in between renumbers those after it.
 */
export default wares.map(([id, count, name, currency, off = 10], at) => ({
  索引ID: 101 + at,
  开服天数: 1,
  类型: ON_THE_WAY,
  物品和数量: `${id}_${count}`,
  物品名称: name,
  货币类型: currency,
  货币数量: Math.round((((worth(id) * count) / worth(currency)) * off) / 10),
  商品折扣: off === 10 ? '0' : `${off}折`,
}));
