/** Who waits on the floors of the towers. */

import { towers } from '../fightfuben_cp/towers';

export default towers.flatMap(({ lineUps }) => lineUps);
