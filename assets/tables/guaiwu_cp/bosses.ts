/** The bosses themselves. */

import { personal } from '../fightfuben_cp/bosses';

export default personal.own;
