/** The guardians of the towers. */

import { towers } from '../fightfuben_cp/towers';

export default towers.flatMap(({ own }) => own);
