/**
 * How residents grow: their heroes gain stars and better equipment, a lord and helpers come along, and the crystal stands for
 * all else that players have.
 */

import { powerOn } from '#balance';
import { AttrKind } from '#enmu/AttrKind';
import { role } from '../core/accounts';
import type { Feature, Player } from '../feature';
import { outfit } from '../player/equipment';
import { familyOf, heroes, withStars } from '../player/heroes';
import { accompany, onlyAssists, placedIn } from '../player/lineUps';
import { daysPlayed, EASY_RIVAL, isResident } from '../residents';
import { assistsFor } from './assists';
import { shineUpTo } from './crystal';
import { lordFor } from './raiseLords';

/** From which day on their heroes have how many stars, the leader first, and wear which four pieces. */
const STARS: readonly (readonly [from: number, stars: readonly number[]])[] = [
  [0, [5, 4, 4, 4, 4]],
  [1, [5, 5, 5, 5, 5]],
  [2.5, [7, 6, 5, 5, 5]],
  [6, [8, 8, 7, 7, 6]],
  [12, [9, 9, 8, 8, 8]],
  [24, [10, 9, 9, 9, 8]],
  [45, [11, 11, 9, 9, 9]],
  [65, [13, 12, 11, 11, 10]],
];
const PIECES: readonly (readonly [from: number, first: number])[] = [
  [0, 300_201],
  [3, 300_301],
  [12, 300_401],
  [40, 300_701],
];
/** From their second day on a lord and so many helpers come along. */
const ACCOMPANIED = 2;
const HELPERS = 3;

/**
 * Players choose who goes well together, and raise much that fights more than its power says. In a duel residents have so
 * many ten-thousandths more instead, and more with each day until that one.
 */
const IN_DUELS = { first: 1000, each: 140, until: 30 };
const RAISED = [AttrKind.ATAT_HpPer, AttrKind.ATAT_AttPer, AttrKind.ATAT_DefPer];

function duelGains(resident: Player) {
  const { first, each, until } = IN_DUELS;
  const value = first + each * Math.min(until, daysPlayed(resident));
  return RAISED.map((type) => ({ type, value }));
}

const after = <What>(steps: readonly (readonly [number, What])[], days: number) =>
  steps.findLast(([from]) => from <= days)![1];

function raise(resident: Player, days: number) {
  const { level } = role(resident);
  const stars = after(STARS, days);
  const first = after(PIECES, days);
  const pieces = [0, 1, 2, 3].map((part) => first + part);
  const placed = placedIn(resident, 0).map(({ hero }) => hero);
  const others = heroes(resident).all.filter(
    (hero) => !placed.includes(hero) && !onlyAssists(hero),
  );
  for (const [at, hero] of [...placed, ...others].entries()) {
    const star = stars[at] ?? stars.at(-1)!;
    Object.assign(hero, { cardid: withStars(familyOf(hero), star), lev: level, insqua: star });
    if (at < stars.length) outfit(resident, hero.cardonlyid, pieces, Math.floor(level / 2));
  }
}

export const feature: Feature = {
  ages(resident, days) {
    raise(resident, days);
    if (days < ACCOMPANIED) accompany(resident, 0, []);
    else accompany(resident, lordFor(resident), assistsFor(resident, HELPERS));
    shineUpTo(resident, powerOn(days));
  },

  grown: (player, _hero, isDuel) =>
    isDuel && isResident(player) && role(player).name !== EASY_RIVAL
      ? { gains: duelGains(player) }
      : {},
};
