/** Help with something that has just opened for the player: two packs, each once. */

import { goods } from '#balance';

const DAYS = 3;
const DAY = 86_400;
const TIMES = 6;
const INGOTS = 2;

/** By the number of the function. */
const plans = [
  { id: 28, thing: 12, words: '阅历备足了，慢慢占' },
  { id: 110, thing: 206110, words: '多转几次，总会转到' },
  { id: 127, thing: 207068, words: '花带够了，愿才许得大' },
];

const packs = plans.flatMap((plan) =>
  [30, 98].map((units, at) => ({ ...plan, units, tap: at + 1, recharge: 5100 + 2 * plan.id + at })),
);

export const sold = packs.map(({ recharge, units }) => ({ id: recharge, units }));

export default packs.map(({ id, tap, thing, words, units, recharge }) => {
  const third = (20 * units * TIMES) / 3;
  return {
    功能ID: id,
    档位: tap,
    奖励: `${goods(third, INGOTS)}|${goods(2 * third, thing)}`,
    持续时间: DAYS * DAY,
    充值ID: recharge,
    描述: words,
    返利比: 100 * TIMES,
  };
});
