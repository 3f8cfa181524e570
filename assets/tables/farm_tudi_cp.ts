/** Soils of the garden: each brings a quarter more than the one before it. */

import { goods } from '#balance';
import { seeds } from './farm_zhongzi_cp';

const COPPER = 1;
export const soils = ['黄土', '黑土', '玉壤', '金壤'] as const;
/**
 * At which level players come to raise it, and what it costs then, in m: a bed brings that back in
 * three weeks.
 */
const LEVELS = [25, 35, 45];
const PRICES = [20, 30, 40];

export const soilRichness = (soil: number) => 1.25 ** (soil - 1);

export default soils.map((name, at) => {
  const soil = at + 1;
  return {
    土地编号: soil,
    种子编号: seeds.flatMap((seed, id) => (seed.soil <= soil ? [id + 1] : [])).join('|'),
    显示种植类型: seeds.flatMap((seed) => (seed.soil === soil ? [seed.name] : [])).join('|'),
    升级消耗: at < LEVELS.length ? goods(PRICES[at]!, COPPER, LEVELS[at]) : '',
    收益显示: Math.round(100 * soilRichness(soil)),
    土地资源图片: `soil${soil}`,
    土地名称: name,
  };
});
