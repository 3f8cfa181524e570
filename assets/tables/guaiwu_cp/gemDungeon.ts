/** Who guards the gems: a set for each of the mine's stages. */

import { teamRows } from '#balance';
import { mine } from '../fightfuben_cp/gemDungeon';

const FIRST_LEVEL = 26;
/** From this stage on each is two levels higher: a few new ones a day last for three months. */
const STEEPER_FROM = 60;
const NAMES = ['晶簇岩', '镜影狼', '回声灵', '晶菇'];

export default mine.flatMap(({ index }) =>
  teamRows(
    1_700_001 + index * 10,
    NAMES,
    FIRST_LEVEL + index - 1 + Math.max(0, index - STEEPER_FROM),
  ),
);
