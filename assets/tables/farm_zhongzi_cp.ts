/** Seeds of the garden, each in five qualities: a try to raise one costs copper and may fail. */

import { goods } from '#balance';

export const [COPPER, LEVEL] = [1, 30];

interface Seed {
  name: string;
  /** What it brings before all else. */
  brings: number;
  /** Rare seeds bring more. */
  richness: number;
  /** How often a day it is planted. */
  times: number;
  /** On which soil it begins to grow. */
  soil: number;
  /** Only for who has the garden's month card. */
  isPrivilege?: boolean;
}
export const seeds: readonly Seed[] = [
  { name: '萝卜', brings: 480001, richness: 0.8, times: 2, soil: 1 },
  { name: '白菜', brings: 206189, richness: 0.8, times: 2, soil: 1 },
  { name: '西瓜', brings: 206191, richness: 1.6, times: 1, soil: 2 },
  { name: '灵芝', brings: 206191, richness: 1.6, times: 2, soil: 1, isPrivilege: true },
  { name: '人参', brings: 480036, richness: 1.6, times: 1, soil: 3 },
];

/** In percent, from each quality to the next. */
const ODDS = [80, 65, 50, 35];
/** So little that each step pays even for a single bed of the poorest soil. */
const M_A_TRY = 0.2;
export const QUALITIES = ODDS.length + 1;

/** As many tries as it takes on average. */
const sure = (quality: number) =>
  ODDS.slice(0, quality - 1).reduce((sum, odds) => sum + M_A_TRY * (100 / odds), 0);

export default seeds.flatMap(({ name, times, soil, isPrivilege }, at) =>
  Array.from({ length: QUALITIES }, (_, step) => {
    const [id, quality] = [at + 1, step + 1];
    return {
      索引: 10 * id + quality,
      种子编号: id,
      种子品质: quality,
      进阶概率: ODDS[step] ?? 0,
      种植次数: times,
      需要土地品质: soil,
      特权种子: Number(!!isPrivilege),
      种子图标: `seed${id}`,
      种子特效: 11700 + id,
      种子名称: `${name}种子`,
      种子简称: name,
      刷新消耗资源: step < ODDS.length ? goods(M_A_TRY, COPPER, LEVEL) : '',
      总资源消耗: step ? goods(sure(quality), COPPER, LEVEL) : `${COPPER}_0`,
    };
  }),
);
