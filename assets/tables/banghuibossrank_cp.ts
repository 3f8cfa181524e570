/** What those bring who have hurt a guild's boss most: `rank` is the last place of each band. */

import { goods } from '#balance';

const POINTS = 6;
const PARTS = 480035;
const bands: [last: number, m: number][] = [
  [1, 30],
  [2, 25],
  [3, 20],
  [10, 15],
  [30, 10],
];

export default bands.map(([rank, m], at) => ({
  id: at + 1,
  rank,
  rwds: `${goods(m / 2, POINTS)}|${goods(m / 2, PARTS)}`,
}));
