/**
 * The guild's skills. Each job has a wheel of six lamps that lights up again and again, and roots
 * and blossoms that count only against other people.
 */

import { goods, grow } from '#balance';

const POINTS = 6;
const COPPER = 1;
const PAGES = 480011;

const JOBS = [0, 1, 2, 3];
const growth = { open: 16, share: 0.2, parts: 1, levels: 60, all: true };
/** The player's level for which a step is priced. */
const playerAt = (step: number, steps: number) =>
  growth.open + ((200 - growth.open) * step) / steps;

// ---- the wheel ----------------------------------------------------------------------------------

const LAMPS = 6;
/** Life, attack and defence, each twice a round. */
const KINDS = [
  [1, 4.8],
  [2, 1],
  [3, 0.35],
] as const;

/** What the first so many levels give: each lamp half of what its attribute gains in the round. */
function lit(level: number): string {
  const round = Math.floor((level - 1) / LAMPS);
  const [before, after] = [round, round + 1].map((at) => grow(growth, at * LAMPS).points);
  const lamps = level - round * LAMPS;
  return KINDS.map(([kind, share], at) => {
    const halves = Number(lamps > at) + Number(lamps > at + KINDS.length);
    return `${kind}_${Math.round(share * (before! + ((after! - before!) * halves) / 2))}`;
  }).join('|');
}

/**
 * In minutes of hunting; each job's wheel costs a quarter. Two thirds are paid in the guild's
 * points.
 */
const priceOf = (level: number) => grow(growth, level).cost / JOBS.length;
const pointsFor = (level: number) => goods((priceOf(level) * 2) / 3, POINTS);
const copperFor = (level: number) =>
  goods(priceOf(level) / 3, COPPER, playerAt(level, growth.levels));
const countOf = (price: string) => Number(price.split('_')[1]);

/** Most of the points come back, and half of the copper. */
function backFrom(level: number): string {
  const levels = Array.from({ length: level }, (_, i) => i + 1);
  const sum = (price: (at: number) => string) =>
    levels.reduce((all, at) => all + countOf(price(at)), 0);
  return `${POINTS}_${Math.floor(sum(pointsFor) * 0.8)}|${COPPER}_${Math.floor(sum(copperFor) / 2)}`;
}

const wheel = (type: number) =>
  Array.from({ length: growth.levels }, (_, i) => {
    const order = i + 1;
    const round = Math.floor(i / LAMPS);
    return {
      id: 10_000 * (type + 1) + order,
      type,
      acton: 0,
      order,
      desc: `第${round + 1}轮 ${(i % LAMPS) + 1}/${LAMPS}`,
      pic: order === 1 ? 'life|attack|defence|life|attack|defence' : '',
      // No job runs ahead of the others by more than a round.
      needAll: Math.max(0, round - 1) * LAMPS,
      cost1: pointsFor(order),
      cost2: copperFor(order),
      resetBack: backFrom(order),
      skillEn: '0',
      attrs: lit(order),
    };
  });

// ---- against other people -----------------------------------------------------------------------

/** 20 steps a job, of so many minutes each. */
const STEP = 150;
const ROOT_LEVELS = 4;
const SKILL_LEVELS = 2;
/** What one reset costs for each step, in ingots. */
const RESET = 10;

/** For each job its four roots: an attribute, what a level gives, and its sign. */
const roots: [kind: number, each: number, sign: string][][] = [
  [
    [9, 100, 'life'],
    [31, 50, 'defence'],
    [21, 100, 'calm'],
    [4, 3, 'speed'],
  ],
  [
    [10, 100, 'attack'],
    [30, 50, 'claws'],
    [20, 100, 'crit'],
    [4, 3, 'speed'],
  ],
  [
    [10, 100, 'attack'],
    [30, 50, 'claws'],
    [18, 100, 'aim'],
    [4, 3, 'speed'],
  ],
  [
    [9, 100, 'life'],
    [32, 100, 'heal'],
    [25, 100, 'calm'],
    [4, 3, 'speed'],
  ],
];

const rootsOf = (type: number) =>
  roots[type]!.flatMap(([kind, each, pic], at) =>
    Array.from({ length: ROOT_LEVELS + 1 }, (_, lev) => ({
      id: 10_000 * (type + 1) + 1000 * (at + 1) + lev,
      type,
      acton: 1,
      order: at + 1,
      lev,
      pic,
      needJob: lev * 5,
      cost1: lev ? goods((STEP * 2) / 3, POINTS) : '0',
      cost2: lev ? goods(STEP / 3, COPPER, 30 + 10 * lev) : '0',
      resetCost: `0_${lev ? RESET : 0}`,
      skillEn: '0',
      attrs: `${kind}_${each * lev}`,
    })),
  );

const skillsOf = (type: number) =>
  [5, 6].flatMap((order) =>
    Array.from({ length: SKILL_LEVELS }, (_, i) => ({
      id: 10_000 * (type + 1) + 1000 * order + i + 1,
      type,
      acton: 1,
      order,
      lev: i + 1,
      // Both roots below it have to be so strong.
      needFloor: 2 * (i + 1),
      needJob: 10 * (i + 1),
      cost1: goods((STEP * 2) / 3, POINTS),
      cost2: goods(STEP / 3, PAGES),
      resetCost: `0_${RESET}`,
      skillEn: `${56_001 + 2 * type + (order - 5)}_${i + 1}`,
    })),
  );

export default JOBS.flatMap((type) => [...wheel(type), ...rootsOf(type), ...skillsOf(type)]);
