/** The rows of the wall that has walked onto the road of 神秘探险. */

import { adventure } from '../fightfuben_cp/adventure';

export default adventure.own;
