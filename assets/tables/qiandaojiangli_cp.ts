/**
 * What signing in brings on each day of the month: ingots, every seventh day a letter for a premium summons, and the great
 * prize on a day that a regular player reaches.
 */

import { goods } from '#balance';

const INGOTS = goods(40, 2);
const SUMMONS = goods(400, 207012);
const GREAT = { day: 24, rwd: goods(600, 480013) };

export default Array.from({ length: 31 }, (_, at) => ({
  index: at + 1,
  rwd1: at + 1 === GREAT.day ? GREAT.rwd : (at + 1) % 7 ? INGOTS : SUMMONS,
}));
