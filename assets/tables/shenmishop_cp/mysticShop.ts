/**
 * What the fox may lay out, half of it for ingots and half for copper, at about seven tenths of its
 * price.
 */

import { worth } from '#balance';

const MYSTIC = 2;
const [COPPER, INGOTS] = [1, 2];
/** Copper is worth what it is to a player of this level. */
const LEVEL = 35;

const wares: readonly [id: number, count: number, name: string, currency: number, off: number][] = [
  [207012, 1, '高级召唤令', INGOTS, 7],
  [207015, 1, '限时召唤令', INGOTS, 8],
  [207011, 2, '友情爱心', INGOTS, 7],
  [206101, 1, '鎏金钥匙', INGOTS, 6],
  [206087, 2, '灵魄', INGOTS, 7],
  [430038, 1, '高级铸灵石', INGOTS, 7],
  [480012, 2, '天赋符文', INGOTS, 8],
  [207021, 1, '挂机加速卡券', INGOTS, 6],
  [450001, 6, '龙吟时装碎片', INGOTS, 7],
  [430032, 6, '高级强化石', COPPER, 7],
  [430037, 6, '铸灵石', COPPER, 8],
  [480021, 20, '升阶丹', COPPER, 6],
  [480022, 2, '高级升阶丹', COPPER, 7],
  [480001, 12, '初级突破丹', COPPER, 7],
  [480011, 2, '技能秘籍', COPPER, 8],
  [350001, 5, '攻击晶核', COPPER, 7],
  [207068, 5, '信仰之花', COPPER, 7],
  [206087, 2, '灵魄', COPPER, 9],
];

function priceOf(id: number, count: number, currency: number, off: number) {
  const price = (worth(id) * count * off) / 10 / worth(currency, LEVEL);
  return currency === COPPER ? Math.round(price / 1000) * 1000 : Math.round(price);
}

export const offers = wares.map(([id, count, name, currency, off], at) => ({
  索引ID: 2001 + at,
  开服天数: 0,
  类型: MYSTIC,
  物品和数量: `${id}_${count}`,
  物品名称: name,
  货币类型: currency,
  货币数量: priceOf(id, count, currency, off),
  商品折扣: `${off}折`,
}));

export default offers;
