/** What signing in brings on each day of the month. */

import { goods } from '#balance';

const INGOTS = 2;
const FRIENDS = 207011;
/** Six plain days, then letters for friends. */
const WEEK = [
  goods(6, 430031),
  goods(10, INGOTS),
  goods(6, 480021),
  goods(6, 430033),
  goods(10, INGOTS),
  goods(5, 480001),
  goods(50, FRIENDS),
];

export default Array.from({ length: 31 }, (_, at) => ({ index: at + 1, rwd1: WEEK[at % 7] }));
