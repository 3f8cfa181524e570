/** The war god's boss. */

import { warGodBoss } from '../fightfuben_cp/warGod';

export default warGodBoss.own;
