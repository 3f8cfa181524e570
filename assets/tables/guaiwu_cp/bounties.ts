/** The rows of those who are hunted at the carnival. */

import { bounties } from '../fightfuben_cp/bounties';

export default bounties.own;
