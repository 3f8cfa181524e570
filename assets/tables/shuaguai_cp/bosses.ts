/** Who stands in the fights against bosses. */

import { personal } from '../fightfuben_cp/bosses';

export default personal.lineUps;
