/** What signing in brings on each day of the month: ingots, and every seventh day a letter for a premium summons. */

import { goods } from '#balance';

const INGOTS = goods(60, 2);
const SUMMONS = goods(400, 207012);

export default Array.from({ length: 31 }, (_, at) => ({
  index: at + 1,
  rwd1: (at + 1) % 7 ? INGOTS : SUMMONS,
}));
