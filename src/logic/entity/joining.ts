/**
 * Who may stand in a line-up: one rule for the cells of the editor, the button that fills it, saved line-ups and the server.
 * How many may come is a matter of room, and asked elsewhere.
 *
 *   whyNot(hero, team) // the first reason against him; nothing when he may join
 *   fitting(heroes)    // those who may stand together: first come, first served
 */

import type { Duty } from './duties';

/** What is known of a hero; `joinerOf` of either side says it. */
export interface Joiner {
  id: number;
  family: number;
  stars: number;
  /** To whom he is linked. */
  link?: number | undefined;
  duties: readonly Duty[];
  /** Of one who is lent to the player: for whom he stands in, and whether he does so now. */
  lent?: { standsFor: number; isActive: boolean } | undefined;
  /** What the mode has against him now. */
  against?: Reason | undefined;
}

export interface Reason {
  /** What a player reads when he taps him; nothing where the words of a refused "7.2" will do. */
  texts: readonly number[];
  /** How saving a line-up with him is refused. */
  codes: { '7.2': number; '7.4': number };
}

const reason = (texts: readonly number[], forOne: number, forCompany: number): Reason => ({
  texts,
  codes: { '7.2': forOne, '7.4': forCompany },
});

export const LINKED = reason([201192], 27, 25);
export const FALLEN = reason([101160], 3, 9);
export const IN_TOWN = reason([101848, 201123], 25, 14);
export const TAKES_NO_LENT = reason([], 21, 21);
export const ENSHRINED = reason([201108], 26, 24);
export const SERVES = reason([], 3, 26);
const SAME_FAMILY = reason([101162], 7, 7);
const STAND_IN = reason([200659], 3, 5);
const LENT_RESTS = reason([], 23, 21);
const TWO_LENT = reason([], 20, 20);
const ONLY_ASSISTS = reason([102167], 3, 4);
const FEW_STARS = reason([], 3, 4);

/** Heroes of fewer stars don't fight, apart from the leader. */
export const LEAST_STARS = 4;

/** Which duties keep a hero from all line-ups: a feature that gives heroes a new one says it here. */
const keptBy: Record<Duty, Reason | undefined> = {
  assists: ONLY_ASSISTS,
  enshrined: ENSHRINED,
  exchanged: undefined,
  fights: undefined,
  hasStandIn: undefined,
  isLent: undefined,
  isServed: undefined,
  leads: undefined,
  linked: undefined,
  locked: undefined,
  onErrand: undefined,
  resonates: undefined,
  serves: SERVES,
};

/** Reasons that the player can end with a "yes" come last. */
export function whyNot(hero: Joiner, team: readonly Joiner[]): Reason | undefined {
  const { id, link, family, lent, stars, duties } = hero;
  const others = team.filter((one) => one.id !== id);
  if (others.some((one) => one.id === link || one.link === id)) return LINKED;
  if (hero.against) return hero.against;
  if (others.some((one) => one.family === family)) return SAME_FAMILY;
  if (others.some((one) => one.lent?.standsFor === id || lent?.standsFor === one.id)) {
    return STAND_IN;
  }
  if (lent && !lent.isActive) return LENT_RESTS;
  if (lent && others.some((one) => one.lent)) return TWO_LENT;
  if (stars < LEAST_STARS && !duties.includes('leads')) return FEW_STARS;
  return duties.map((duty) => keptBy[duty]).find(Boolean);
}

export function fitting<Hero extends Joiner>(heroes: readonly Hero[]): Hero[] {
  const team: Hero[] = [];
  for (const hero of heroes) {
    if (!team.some(({ id }) => id === hero.id) && !whyNot(hero, team)) team.push(hero);
  }
  return team;
}
