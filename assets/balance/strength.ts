/**
 * Strength of players and monsters, and the cost of upgrades. All tables that depend on these are
 * recipes.
 */

import { interpolate } from '#utils/interpolate';

const clamp = (x: number, least: number, most: number) => Math.min(most, Math.max(least, x));

// ---- players ------------------------------------------------------------------------------------

/** Level adjusted for growth: from level 100 on, each level adds more. */
const grown = (level: number) => (level <= 100 ? level : 0.8 * level + 0.002 * level ** 2);

/**
 * Value of a five-star hero without upgrades, in points: one point is 1 attack, 4.8 life and 0.35
 * defence.
 */
export const plain = (level: number) => 290 + 28 * grown(level);

/** Value of a hero with all upgrades that are usual at this level. */
export const ready = (level: number) => plain(level) * Math.min(1 + level / 20, 3.4 + level / 75);

/** Level of a regular player on a day since the server opened. */
export const levelOn = (day: number) => 21 * day ** 0.4;

/**
 * Day from which regular players hardly gain stars any more. They still gain levels, but their
 * strength, and whatever depends on it, grows more slowly.
 */
const LAST_STARS = 90;
/** Day on which a regular player would be as strong without that slowdown. */
export const growthOn = (day: number) =>
  Math.min(day, LAST_STARS) * Math.max(1, day / LAST_STARS) ** 0.65;

/**
 * Level that stands for a regular player's strength on that day: for monsters, not for levels that
 * players read.
 */
export const regularOn = (day: number) => levelOn(growthOn(day));

/** Power of a regular player's main line-up on that day. */
export function powerOn(day: number) {
  const grown = growthOn(day);
  return 17_100 * Math.min(grown, 45) ** 0.745 * Math.max(1, grown / 45) ** 0.8;
}

/** Copper per minute of hunting: the unit of all prices, m. */
export const copper = (level: number) => 100 + 10 * level;

/** Converts points to a table cell of attributes. */
export const attrs = (points: number) =>
  `1_${Math.round(4.8 * points)}|2_${Math.round(points)}|3_${Math.round(0.35 * points)}`;

interface Growth {
  /** Player level that unlocks it. */
  open: number;
  /** Total gain at the end, as a share of a plain hero's value. */
  share: number;
  /** Number of parts that are upgraded separately, and the levels of each. */
  parts: number;
  levels: number;
  /** Whether it strengthens all heroes, or only one. */
  all: boolean;
}

/** Total points of one part of a growth system up to a level, and the cost of that level in m. */
export function grow({ open, share, parts, levels, all }: Growth, level: number) {
  const playerAt = (i: number) => open + ((200 - open) * i) / levels;
  const pointsAt = (i: number) => (share * plain(playerAt(i)) * Math.sqrt(i / levels)) / parts;
  // The first level is free.
  const i = Math.max(2, level);
  const step = pointsAt(i) - pointsAt(i - 1);
  return { points: pointsAt(level), cost: 0.04 * playerAt(i) * step * (all ? 5 : 1) };
}

// ---- campaign -----------------------------------------------------------------------------------

/**
 * Players grow slowly after a month: from then on, five stages get harder by as much as two did
 * before.
 */
const steps = (stage: number) => Math.min(stage, 400 + 0.42 * (stage - 400));

/** Player level on which a stage's rewards are based. */
export const stageLevel = (stage: number) => Math.max(1, 1.8 * steps(stage) ** 0.64);

/**
 * Experience for winning a stage, and for a minute of hunting there. After the first evening most
 * of it comes from hunting: otherwise players who are ahead would level up faster and pull away
 * from the rest.
 */
export const stageExperience = (stage: number) => Math.round(100 * Math.min(stage, 60) ** 0.6);
export const huntingExperience = (stage: number) =>
  Math.round(8 + stageLevel(stage) / 5 + 30 * clamp((stage - 42) / 8, 0, 1));

/**
 * Level of a stage's monsters. From stage 34 on it is higher than the players' level, because they
 * have many other upgrades, most of all in the first two weeks with new heroes and gear every day.
 */
export const stageFoes = (stage: number) => stageLevel(stage) * interpolate(AHEAD, stage);
const AHEAD = [
  [34, 1],
  [52, 1.45],
  [60, 1.89],
  [80, 1.94],
  [105, 2.14],
  [190, 2.2],
  [265, 2.24],
  [345, 2.25],
  [510, 2.5],
] as const;

/** Strength of a stage's monsters relative to their level. */
export function stageForce(stage: number): number {
  if (stage < 3) return 0.2;
  if (stage < 12) return 0.21 + 0.03 * stage;
  if (stage === 12) return 0.52;
  // A boss with two followers is harder to beat than five monsters of the same force.
  return Math.min(1, 0.58 + 0.01 * stage) * (stage % 10 ? 1 : 0.91);
}

// ---- monsters -----------------------------------------------------------------------------------

/** Level of monsters that a regular player beats half of the time: they have fewer skills. */
export const reach = (level: number) =>
  level *
  (level < 50 ? clamp(0.85 + 0.015 * level, 1, 1.3) : Math.min(1.5, 1.3 + 0.025 * (level - 50)));

/** Factors for life, attack and defence of each kind, and the bonus to speed. */
const KINDS = {
  fighter: [1, 1.05, 1, 3],
  tank: [1.3, 0.8, 1.35, -10],
  mage: [0.8, 1.2, 0.8, -2],
  support: [0.9, 0.8, 0.9, 10],
  /** With two followers. */
  boss: [3, 1.4, 1.2, 0],
  /** Alone against five heroes. */
  lone: [6, 1.2, 1.2, 0],
  /** Against all players. Life is given separately. */
  world: [1, 2, 1.2, 0],
} as const;

export type Kind = keyof typeof KINDS;

/** Factor for the passive skills that heroes have at this level, and monsters don't. */
const passive = (level: number) => 1 + 0.28 * clamp((level - 15) / 45, 0, 1);

/** A monster's attributes and power. `life` overrides that of its kind. */
export function monster(level: number, force: number, kind: Kind, life?: number) {
  const [ofLife, ofAttack, ofDefence, faster] = KINDS[kind];
  const points = ready(level) * force;
  const [hp, attack, defence] = [
    4.8 * points * ofLife,
    points * ofAttack,
    0.35 * points * ofDefence,
  ].map((value) => Math.round(Math.round(value) * passive(level))) as [number, number, number];
  const speed = Math.round(104 + 1.67 * grown(level) + faster);
  return {
    attrs: [life ?? hp, attack, defence, speed].map((value, i) => `${i + 1}_${value}`).join('|'),
    cp: Math.round(hp / 10 + attack + defence + 3 * speed),
  };
}

/** Life of a boss that survives this many attacks by players of this level. */
export const lifeFor = (level: number, attacks: number) => Math.round(45 * ready(level) * attacks);

/**
 * How many such attacks a regular player's best one is worth, by the day: lords and skills add much
 * to it in the first two months.
 */
const DEALT = [
  [1, 0.7],
  [2, 0.5],
  [3, 2.1],
  [5, 2.1],
  [7, 3.3],
  [22, 4.9],
  [30, 7.7],
  [45, 10.3],
  [64, 11.5],
  [90, 13],
  [240, 13],
  [365, 12],
  [730, 10],
] as const;
export const attackOn = (day: number) => interpolate(DEALT, day);

/** Level of a monster with `force` 1 that is as strong as one of this level and force. */
export function asStrong(level: number, force: number): number {
  const worth = (of: number) => ready(of) * passive(of);
  const wanted = worth(level) * force;
  let found = Math.max(1, Math.round(level));
  while (found > 1 && worth(found - 0.5) > wanted) found--;
  while (worth(found + 0.5) < wanted) found++;
  return found;
}
