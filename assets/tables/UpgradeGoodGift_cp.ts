/** Gifts of the carnival for levels: the first week's bring orders for summons, as heroes are needed most then. */

import { goods } from '#balance';
import { gift } from '../activities/make';

const ORDER = 207012;
const SCROLL = 480012;
/** For the wheel: half of what it takes to win all that lies there. */
const TICKET = 206130;
const TICKETS = 2;
/** How many orders come with each of the first levels. */
const ORDERS = [1, 2, 3, 3, 3, 3, 2, 3];
const EARLY = [10, 15, 20, 25, 30, 35, 40, 45, 50, 55];
const LATE = Array.from({ length: 35 }, (_, i) => 60 + 10 * i);

export default [...EARLY, ...LATE].map((level, at) => ({
  索引: at + 1,
  等级: level,
  奖励: [
    ...(ORDERS[at]
      ? [gift(40), `${ORDER}_${ORDERS[at]}`, `${TICKET}_${TICKETS}`]
      : [goods(50, SCROLL)]),
  ].join('|'),
}));
