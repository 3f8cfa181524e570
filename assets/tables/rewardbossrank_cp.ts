/**
 * What those bring who have hurt the wanted bosses most in an evening: `排名` is the last place of
 * each band.
 */

import { goods } from '#balance';

const STONES = 430037;
const bands: [last: number, m: number][] = [
  [1, 90],
  [2, 75],
  [3, 65],
  [10, 50],
  [50, 30],
  [9999, 10],
];

export default bands.map(([last, m], at) => ({
  索引: at + 1,
  排名: last,
  奖励: goods(m, STONES),
}));
