/** What one's own place in a war brings. */

import { goods } from '#balance';

const POINTS = 6;
const BOOKS = 480011;
/** What a regular player has from it, in m: half in points, half in goods. */
const USUAL = 20;
/** The last place of each band, and how much of that it brings. */
const bands = [
  [1, 3],
  [2, 2.5],
  [3, 2.2],
  [10, 1.6],
  [20, 1],
  [50, 0.7],
] as const;

export default bands.map(([last, share], at) => ({
  奖励ID: at + 1,
  排名: last,
  奖励: `${POINTS}_${Math.round(USUAL * share)}|${goods((USUAL * share) / 2, BOOKS)}`,
}));
