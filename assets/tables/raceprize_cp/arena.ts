/**
 * What places in the arena bring each day and at the season's end, and what every fight there
 * brings.
 */

import { goods } from '#balance';

const INGOTS = 2;
const POINTS = 7;

/** What a regular player has from his place, in m. */
const DAILY = 36;
const SEASON = 98;

/** The last place of each band, and how much of that it brings. */
const bands = [
  [1, 3],
  [2, 2.5],
  [3, 2.2],
  [10, 1.8],
  [20, 1.4],
  [50, 1],
  [100, 0.9],
  [200, 0.7],
  [500, 0.5],
  [1000, 0.4],
  [2000, 0.3],
] as const;

export default bands.map(([last, share]) => ({
  ID: last,
  每日奖励: goods(DAILY * share, INGOTS),
  赛季奖励: goods(SEASON * share, INGOTS),
  挑战成功奖励: `${POINTS}_8`,
  挑战失败奖励: `${POINTS}_3`,
}));
