/** Where the king of gongs stands. */

import { gongKing } from '../fightfuben_cp/gongKing';

export default gongKing.lineUps;
