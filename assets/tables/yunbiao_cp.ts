/**
 * The carts of the escort, from sacks to a golden roof. A robbery takes a fifth of a cart's points.
 */

import { goods } from '#balance';

const [STONE, SEEDS, POINTS] = [480035, 206192, 55];
const MINUTE = 60;

/** What each brings in m: points, stones, and the best one a bag of seeds as well. */
const carts = [
  { minutes: 20, points: 12.5, stones: 0, seeds: 0 },
  { minutes: 25, points: 12.5, stones: 5, seeds: 0 },
  { minutes: 30, points: 15, stones: 5, seeds: 0 },
  { minutes: 40, points: 15, stones: 10, seeds: 0 },
  { minutes: 50, points: 15, stones: 10, seeds: 30 },
];
const brings = (m: number, id: number) => (m ? [goods(m, id)] : []);

export default carts.map(({ minutes, points, stones, seeds }, at) => ({
  任务品质: at + 1,
  任务时间: minutes * MINUTE,
  任务奖励: [...brings(seeds, SEEDS), ...brings(stones, STONE), ...brings(points, POINTS)].join(
    '|',
  ),
  掠夺奖励: goods(points / 5, POINTS),
  掠夺减半: goods(points / 10, POINTS),
  任务图标: `cart${at + 1}`,
}));
