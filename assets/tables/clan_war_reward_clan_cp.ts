/** What the places of guilds bring each of their members after a war. */

import { goods } from '#balance';

const POINTS = 6;
const CROWNS = 206193;
const BOOKS = 480011;
/** What a regular player has from it, in m: half in points, half in goods. */
const USUAL = 20;

/** For each place how much of that it brings. */
const places = [
  [2, CROWNS],
  [1.2, BOOKS],
  [0.8, BOOKS],
  [0.5, BOOKS],
] as const;

export default places.map(([share, thing], at) => ({
  奖励ID: at + 1,
  排名: at + 1,
  奖励: `${POINTS}_${Math.round(USUAL * share)}|${goods((USUAL * share) / 2, thing)}`,
}));
