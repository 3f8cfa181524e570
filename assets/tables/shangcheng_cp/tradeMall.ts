/** The trade mall: ten goods at a third of their price, one of each for the whole server. */

import { worth } from '#balance';

const TRADE = 4;
const INGOTS = 2;

/** No cards for quick fights: at such a price everybody buys levels with them, every two hours. */
const wares: readonly [id: number, count: number][] = [
  [206193, 1],
  [206101, 1],
  [206087, 2],
  [430032, 6],
  [480021, 20],
  [480022, 2],
  [480001, 10],
  [480011, 2],
  [480012, 1],
  [207011, 1],
];

export default wares.map(([id, count], at) => ({
  索引: 4001 + at,
  物品: id,
  '商店类型|btShopType': TRADE,
  货币类型: INGOTS,
  物品价格: Math.round((worth(id) * count) / worth(INGOTS) / 3),
  单次购买获得物品数量: count,
  单次购买最大数量: 1,
  限购次数: 1,
  重置类型: 0,
  图片ID: 0,
  兑换所需道具及数量: 0,
  开启等级: 15,
}));
