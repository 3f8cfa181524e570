/** How residents grow: their heroes gain stars and better equipment, and the crystal stands for all else that players have. */

import { role } from '../core/accounts';
import type { Feature, Player } from '../feature';
import { outfit } from '../player/equipment';
import { familyOf, heroes, withStars } from '../player/heroes';
import { placedIn } from '../player/lineUps';
import { shineUpTo } from './crystal';

/** The power of a regular player's first line-up after so many days. */
const powerAfter = (days: number) =>
  16_800 * Math.min(days, 45) ** 0.665 * Math.max(1, days / 45) ** 0.43;

/** From which day on their heroes have how many stars, the leader first, and wear which four pieces. */
const STARS: readonly (readonly [from: number, stars: readonly number[]])[] = [
  [0, [5, 4, 4, 4, 4]],
  [1, [5, 5, 5, 5, 5]],
  [2.5, [7, 5, 5, 5, 5]],
  [6, [7, 7, 6, 5, 5]],
  [12, [8, 7, 6, 6, 5]],
  [24, [8, 7, 7, 6, 6]],
];
const PIECES: readonly (readonly [from: number, first: number])[] = [
  [0, 300_201],
  [3, 300_301],
  [12, 300_401],
  [40, 300_701],
];
const after = <What>(steps: readonly (readonly [number, What])[], days: number) =>
  steps.findLast(([from]) => from <= days)![1];

function raise(resident: Player, days: number) {
  const { level } = role(resident);
  const stars = after(STARS, days);
  const first = after(PIECES, days);
  const pieces = [0, 1, 2, 3].map((part) => first + part);
  const placed = placedIn(resident, 0).map(({ hero }) => hero);
  const others = heroes(resident).all.filter((hero) => !placed.includes(hero));
  for (const [at, hero] of [...placed, ...others].entries()) {
    const star = stars[at] ?? stars.at(-1)!;
    Object.assign(hero, { cardid: withStars(familyOf(hero), star), lev: level, insqua: star });
    if (at < stars.length) outfit(resident, hero.cardonlyid, pieces, Math.floor(level / 2));
  }
}

export const feature: Feature = {
  ages(resident, days) {
    raise(resident, days);
    shineUpTo(resident, powerAfter(days));
  },
};
