/**
 * The ring of the fate treasure. The last place has the pool, of which `rwd` is what it holds at
 * least.
 */

import { goods } from '#balance';

/** In m; with the pool and a point for the shop a draw brings what its ticket costs. */
const PRIZES = [
  goods(30, 2),
  goods(20, 480001),
  goods(30, 480011),
  goods(20, 206191),
  goods(50, 207011),
  goods(20, 390002),
  goods(30, 206192),
  goods(20, 480031),
  goods(60, 2),
  goods(30, 480002),
  goods(20, 480021),
  goods(50, 480012),
  goods(20, 450001),
  goods(30, 430008),
  goods(20, 480032),
  goods(200, 2),
];

export default PRIZES.map((rwd, at) => ({ id: at + 1, phase: 1, rwd }));
