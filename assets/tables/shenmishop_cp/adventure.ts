/** What 云瑶 may lay out on the road of 神秘探险, for ingots. */

import { worth } from '#balance';

const ON_THE_ROAD = 3;
const INGOTS = 2;
const OFF = 7;

const wares: readonly [id: number, count: number, name: string][] = [
  [206191, 3, '红玫瑰'],
  [207068, 3, '信仰之花'],
  [206192, 1, '月光明珠'],
  [206189, 6, '蜜桃'],
  [450001, 4, '龙吟时装碎片'],
  [206087, 1, '灵魄'],
  [480012, 1, '天赋符文'],
  [430038, 1, '高级铸灵石'],
];

export default wares.map(([id, count, name], at) => ({
  索引ID: 201 + at,
  开服天数: 1,
  类型: ON_THE_ROAD,
  物品和数量: `${id}_${count}`,
  物品名称: name,
  货币类型: INGOTS,
  货币数量: Math.round((worth(id) * count * OFF) / 10 / worth(INGOTS)),
  商品折扣: `${OFF}折`,
}));
