/**
 * What signing in brings on each day of the month: ingots every other day and something else
 * between, every seventh day a letter for a premium summons, and the great prize on a day that a
 * regular player reaches.
 */

import { goods } from '#balance';
import { forVeterans } from '../activities/make';

const WEEK = [
  goods(40, 2),
  goods(30, 480001),
  goods(40, 2),
  goods(30, 430032),
  goods(40, 2),
  goods(30, 480021),
];
const SUMMONS = goods(400, 207012);
const GREAT = { day: 24, rwd: goods(600, 480013) };

export default Array.from({ length: 31 }, (_, at) => {
  const rwd1 = at + 1 === GREAT.day ? GREAT.rwd : (WEEK[at % 7] ?? SUMMONS);
  return { index: at + 1, rwd1, laterRwd: forVeterans(rwd1) };
});
