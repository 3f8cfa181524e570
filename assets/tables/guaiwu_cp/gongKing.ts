/** The row of the king of gongs. */

import { gongKing } from '../fightfuben_cp/gongKing';

export default gongKing.own;
