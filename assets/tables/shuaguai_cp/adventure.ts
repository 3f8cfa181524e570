/** Who stands in the way on the road of 神秘探险. */

import { adventure } from '../fightfuben_cp/adventure';

export default adventure.lineUps;
