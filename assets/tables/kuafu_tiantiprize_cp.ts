/** What places on the ladder bring each day. */

import { goods } from '#balance';

const POINTS = 14;
const DEW = 480031;
/** What a regular player has from his place, in m. */
const DAILY = 9;

/** The last place of each band, from 1 on, and how much of that it brings. */
const bands = [
  [1, 3],
  [2, 2.5],
  [3, 2.2],
  [10, 1.6],
  [50, 1.2],
  [100, 1],
  [200, 0.8],
  [350, 0.6],
  [600, 0.4],
] as const;

export default bands.map(([last, share], at) => ({
  id: at + 1,
  rank: last - 1,
  rwd: `${POINTS}_${Math.round(12 * share)}|${goods(DAILY * share, DEW)}`,
}));
