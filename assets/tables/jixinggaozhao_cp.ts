/** What a throw of the lucky stars brings, by its sixes: none, one, and so on. */

import { goods } from '#balance';

const [COPPER, PILL, RUNE, BOOK, DIE, SUMMON] = [1, 480001, 480012, 480011, 206199, 207012];
/** Copper as players have it who may throw. */
const LEVEL = 52;

/** Minutes of hunting, and what they are paid in. */
const prizes: readonly (readonly [m: number, id: number])[][] = [
  [[2, COPPER]],
  [[4, COPPER]],
  [[8, COPPER]],
  [[15, PILL]],
  [
    [20, DIE],
    [30, BOOK],
  ],
  [
    [60, DIE],
    [100, RUNE],
    [40, COPPER],
  ],
  [
    [400, SUMMON],
    [300, RUNE],
    [200, DIE],
    [100, COPPER],
  ],
];

export default prizes.map((prize, num) => ({
  个数: num,
  奖励: prize.map(([m, id]) => goods(m, id, LEVEL)).join('|'),
}));
