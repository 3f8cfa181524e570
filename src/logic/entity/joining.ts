/**
 * Rules for joining a line-up, shared by the editor's cells, its auto-fill button, saved line-ups
 * and the server. The number of heroes is checked elsewhere.
 *
 *   whyNot(hero, team) // the first reason against a hero, or undefined
 *   fitting(heroes)    // those who can fight together: first come, first served
 */

import type { Duty } from './duties';

/** Relevant facts about a hero; client and server each have a `joinerOf`. */
export interface Joiner {
  id: number;
  family: number;
  stars: number;
  /** Id of the linked hero. */
  link?: number | undefined;
  duties: readonly Duty[];
  /** For lent heroes: the hero whom they replace, and whether they do so now. */
  lent?: { standsFor: number; isActive: boolean } | undefined;
  /** The mode's own objection to the hero. */
  against?: Reason | undefined;
}

export interface Reason {
  /** Texts shown when the player taps the hero; empty if those of a refused "7.2" suffice. */
  texts: readonly number[];
  /** Result codes for saving a line-up with this hero. */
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

/** Heroes with fewer stars can't fight, except for the leader. */
export const MIN_STARS = 4;

/** Duties that exclude a hero from all line-ups. Features with a new duty add it here. */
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

/** Reasons that the player can resolve with a single "yes" come last. */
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
  if (stars < MIN_STARS && !duties.includes('leads')) return FEW_STARS;
  return duties.map((duty) => keptBy[duty]).find(Boolean);
}

export function fitting<Hero extends Joiner>(heroes: readonly Hero[]): Hero[] {
  const team: Hero[] = [];
  for (const hero of heroes) {
    if (!team.some(({ id }) => id === hero.id) && !whyNot(hero, team)) team.push(hero);
  }
  return team;
}
