/** The daily dungeons, with how strong one has to be for each. */

import { powerAgainstRows } from '#balance';
import { readSheet } from '../../tools/tables/sheet';
import guards from './guaiwu_cp/dailyDungeons';

const lineUps = readSheet('assets/tables/shuaguai_cp/dailyDungeons.csv').rows;

export default readSheet('assets/balance/dailyDungeons.csv').rows.map((dungeon) => ({
  ...dungeon,
  推荐战力: powerAgainstRows(guards, lineUps, dungeon.副本id!),
}));
