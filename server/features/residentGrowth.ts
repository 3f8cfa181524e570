/**
 * Lets residents grow: their heroes gain stars and better equipment, a lord and assists join them,
 * and the crystal makes up for everything else that players have.
 */

import { powerOn } from '#balance';
import { role } from '../core/accounts';
import type { Feature, Player } from '../feature';
import { outfit } from '../player/equipment';
import { familyOf, heroes, withStars } from '../player/heroes';
import { accompany, onlyAssists, placedIn } from '../player/lineUps';
import { partnersOf } from '../residents';
import { assistsFor } from './assists';
import { bindAll } from './beasts';
import { raiseToPower } from './crystal';
import { lordFor } from './raiseLords';
import { teachTalents } from './talents';
import { teachSkills } from './uniqueSkills';

/**
 * Stars of their heroes from each day on, the leader first, and the first of the four pieces that
 * these wear.
 */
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
/** Their unique skills: from each day on, how many they know, and at which level. */
const SKILLS = [20001, 20006, 20008, 20002];
const LEARNED: readonly (readonly [
  from: number,
  known: readonly [count: number, level: number],
])[] = [
  [0, [0, 0]],
  [12, [1, 3]],
  [16, [2, 4]],
  [20, [3, 5]],
  [28, [4, 6]],
];
/**
 * Grade of the beast and number of talents of their heroes from each day on. Players have both
 * earlier, but until then the better partners of residents make up for it.
 */
const TRAINED: readonly (readonly [
  from: number,
  trained: readonly [grade: number, talents: number],
])[] = [
  [0, [0, 0]],
  [28, [4, 0]],
  [35, [5, 3]],
];
/** Day from which a lord and assists join them, and the number of assists. */
const ASSISTED_FROM = 2;
const ASSISTS = 3;

const valueOn = <What>(steps: readonly (readonly [number, What])[], days: number) =>
  steps.findLast(([from]) => from <= days)![1];

function raise(resident: Player, days: number) {
  const { level } = role(resident);
  const stars = valueOn(STARS, days);
  const first = valueOn(PIECES, days);
  const pieces = [0, 1, 2, 3].map((part) => first + part);
  const placed = placedIn(resident, 0).map(({ hero }) => hero);
  const others = heroes(resident).all.filter(
    (hero) => !placed.includes(hero) && !onlyAssists(hero),
  );
  const [leader] = placed.map(familyOf);
  const families = [leader, ...partnersOf(resident)];
  for (const [i, hero] of [...placed, ...others].entries()) {
    const star = stars[i] ?? stars.at(-1)!;
    const cardid = withStars(families[i] ?? familyOf(hero), star);
    Object.assign(hero, { cardid, lev: level, insqua: star });
    if (i < stars.length) outfit(resident, hero.cardonlyid, pieces, Math.floor(level / 2));
  }
}

export const feature: Feature = {
  ages(resident, days) {
    raise(resident, days);
    const [skills, level] = valueOn(LEARNED, days);
    teachSkills(resident, SKILLS.slice(0, skills), level);
    const [grade, talents] = valueOn(TRAINED, days);
    bindAll(resident, grade);
    for (const hero of heroes(resident).all) teachTalents(hero, talents);
    if (days < ASSISTED_FROM) accompany(resident, 0, []);
    else accompany(resident, lordFor(resident), assistsFor(resident, ASSISTS));
    raiseToPower(resident, powerOn(days));
  },
};
