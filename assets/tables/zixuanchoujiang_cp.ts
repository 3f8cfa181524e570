/**
 * The pool of the eggs: which grand prizes there are to choose from, and how many eggs bring the
 * chosen one for certain.
 */

import { goods } from '#balance';

/** With an egg in a hundred, and the hundredth for certain, a fifth of what the hammers cost. */
const GRAND = 700;

export default [
  {
    奖池id: 1,
    可选大奖: [207012, 207013, 480013, 480004, 206193, 430038, 390001, 480012]
      .map((thing) => goods(GRAND, thing))
      .join('|'),
    保底次数: 100,
    抽奖道具: '430041_1',
  },
];
