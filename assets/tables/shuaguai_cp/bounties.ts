/** Who stands in the hunts of the carnival. */

import { bounties } from '../fightfuben_cp/bounties';

export default bounties.lineUps;
