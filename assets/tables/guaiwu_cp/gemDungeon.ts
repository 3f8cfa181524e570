/** Who guards the gems: a set for each of the mine's stages. */

import { teamRows } from '#balance';

const STAGES = 60;
const FIRST_LEVEL = 26;
const NAMES = ['晶簇岩', '镜影狼', '回声灵', '晶菇'];

export default Array.from({ length: STAGES }, (_, i) =>
  teamRows(1_700_011 + i * 10, NAMES, FIRST_LEVEL + i),
).flat();
