/**
 * The stones of the dice board. A throw reaches as many as it has dots; the last one is the grand
 * prize.
 */

import { goods } from '#balance';

/** In m: three or four of them are worth the die. */
const PRIZES = [
  goods(10, 2),
  goods(5, 480001),
  goods(6, 480021),
  goods(5, 206189),
  goods(10, 206191),
  goods(5, 390002),
  goods(4, 2),
  goods(5, 480031),
  goods(10, 450001),
  goods(6, 480021),
  goods(5, 480032),
  goods(10, 600000),
  goods(4, 2),
  goods(5, 480033),
  goods(15, 480002),
  goods(5, 480034),
  goods(6, 2),
  goods(400, 207012),
];

export default PRIZES.map((rwd, at) => ({ id: at + 1, phase: 1, rwd }));
