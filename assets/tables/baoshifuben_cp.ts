/** The stages of the gem mine, with how strong one has to be for each. */

import { powerAgainstRows } from '#balance';
import { readSheet } from '../../tools/tables/sheet';
import guards from './guaiwu_cp/gemDungeon';

const lineUps = readSheet('assets/tables/shuaguai_cp/gemDungeon.csv').rows;

export default readSheet('assets/balance/gemMine.csv').rows.map((stage) => ({
  ...stage,
  推荐战力: powerAgainstRows(guards, lineUps, stage.副本id!),
}));
