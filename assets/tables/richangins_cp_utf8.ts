/** The daily dungeons, with their tabs, and with how strong one has to be for each. */

import { powerAgainstRows } from '#balance';
import { readSheet } from '../../tools/tables/sheet';
import guards from './guaiwu_cp/dailyDungeons';

const lineUps = readSheet('assets/tables/shuaguai_cp/dailyDungeons.csv').rows;

/** Name and sign of a kind's tab. */
const tabs: Record<string, [name: string, sign: string]> = {
  1: ['升阶', 'upgrade'],
  2: ['改造', 'remould'],
  3: ['异宝', 'treasure'],
  4: ['魔方', 'cube'],
  5: ['仙器', 'relic'],
};

export default readSheet('assets/balance/dailyDungeons.csv').rows.map((dungeon) => ({
  ...dungeon,
  资源图片: `kind${dungeon.副本类型}.jpg`,
  页签名称: tabs[dungeon.副本类型!]![0],
  页签icon编号: tabs[dungeon.副本类型!]![1],
  推荐战力: powerAgainstRows(guards, lineUps, dungeon.副本id!),
}));
