/**
 * The levels of all passes: thirty each, with a free reward and one for who has unlocked it. Half
 * of what a side holds is the great prize of its last level; the way there is made of small steps,
 * with something good now and then.
 */

import { goods, worth } from '#balance';
import { heroPasses, Pass, skinPasses } from '#enmu/Pass';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { forVeterans } from '../../activities/make';

export interface Track {
  pass: number;
  /** What its points are called. */
  name: string;
  /** Points from one level to the next: a regular player has all of them after 24 days of 30. */
  step: number;
  /** What it costs, and how many minutes of hunting its free rewards are worth together. */
  units?: number;
  free?: number;
  levels?: number;
  /** Share of the paid rewards that comes as things, the rest as ingots. */
  things?: number;
  /** What waits at the end for who has unlocked it, and for everybody. */
  great: string;
  freeGreat?: string;
  /** Of several rounds, or sets of which the player chooses one, the number. */
  grade?: number;
  /** What only this pass has: it comes as soon as it is unlocked. */
  prize?: string;
  /** Replaces what its players don't need. */
  fits?: (things: string) => string;
}

const LEVELS = 30;
const INGOTS = 2;
const COPPER = 1;
const PREMIUM = 207012;
const MANUAL = 480011;
const PEARL = 206192;
const STAR_CRYSTAL = 480013;
const PILL = 480004;
const LOTUS = 207013;
/** Stands in for any hero of five stars. */
const STAND_IN = 440002;
/** Heroes as things. */
const [BAIZE, LIEYANG, KING, YOUMING, YULING] = [411013, 411039, 411006, 411026, 411011];
const HEROES = [411030, 411001, 411002, 411032];
/** Of level 6. */
const [LIFE_GEM, ATTACK_GEM] = [350106, 350006];
/** What all are short of takes turns. */
const SHORT = [MANUAL, 480002, 206193];
/**
 * Minutes of hunting that the side for money holds, by what unlocking costs: nearly ten times the
 * price.
 */
const WORTH: Record<number, number> = { 30: 5550, 68: 13_600 };
/** The level at which copper is worth what the plan says. */
const USUAL_LEVEL = 30;

const PRIZES = [
  [PREMIUM, 2],
  [207013, 2],
  [206193, 8],
  [206101, 6],
  [480013, 2],
  [480004, 4],
  [207015, 2],
  [430038, 8],
] as const;

/** What the great prize of a choice is worth. */
const CHOSEN = 2500;

const skins = [450103, 450104, 450105];

export const tracks: Track[] = [
  {
    pass: Pass.DAILY,
    name: '每日点数',
    step: 96,
    units: 68,
    free: 480,
    great: `${BAIZE}_1`,
    freeGreat: `${PILL}_1`,
  },
  {
    pass: Pass.WAR,
    name: '征战点数',
    step: 64,
    units: 68,
    free: 480,
    // Points cost an ingot each, so few points must not bring back more ingots.
    things: 0.6,
    great: `${STAR_CRYSTAL}_8`,
    freeGreat: '206193_2',
  },
  { pass: Pass.RANKED, name: '排位点数', step: 8, great: `${LIFE_GEM}_1`, freeGreat: '480035_6' },
  { pass: Pass.LIMITED, name: '限时点数', step: 50, great: `${LIEYANG}_1` },
  ...heroPasses.map((pass, at) => ({ pass, name: '英雄点数', step: 50, great: `${HEROES[at]}_1` })),
  ...PRIZES.map(([thing, count], at) => ({
    pass: Pass.CHOICE,
    name: '自选点数',
    step: 50,
    grade: at + 1,
    prize: `${thing}_${count}`,
    // What he has chosen comes again, two or three times more.
    great: `${thing}_${count * Math.floor(CHOSEN / (count * worth(thing)))}`,
  })),
  { pass: Pass.ORNAMENTS, name: '饰品积分', step: 12, great: `${YULING}_1`, freeGreat: '480002_2' },
  { pass: Pass.FESTIVAL, name: '节日点数', step: 45, great: `${LOTUS}_5`, freeGreat: `${PEARL}_1` },
  { pass: Pass.ARENA, name: '竞技点数', step: 50, great: `${KING}_1` },
  { pass: Pass.LADDER, name: '天梯点数', step: 50, great: `${YOUMING}_1` },
  {
    pass: Pass.RAIDS,
    name: '夺宝点数',
    step: 50,
    great: `${STAR_CRYSTAL}_5`,
    freeGreat: '480032_6',
  },
  { pass: Pass.ESCORT, name: '护送点数', step: 50, great: `${PILL}_15`, freeGreat: `${PEARL}_1` },
  {
    pass: Pass.PIONEER,
    name: '先锋积分',
    step: 60,
    great: `${ATTACK_GEM}_1`,
    freeGreat: '480002_2',
  },
  ...skinPasses.map((pass, at) => ({
    pass,
    name: '天',
    step: 1,
    units: 68,
    levels: 14,
    prize: `${skins[at]}_1`,
    great: `${STAND_IN}_2`,
  })),
];

/** The goods of `recharge_cp` that unlock a pass. */
export const priceOf = (pass: number) => 4800 + (pass % 900);
export const UNITS = 30;

function levelsOf({ pass, name, step, units = UNITS, free = 60, ...more }: Track) {
  const { levels = LEVELS, grade = 1, things, prize, great, freeGreat = `${MANUAL}_1` } = more;
  const { fits = (same: string) => same } = more;
  const paid = paidSide(levels, WORTH[units]!, great, things).map(fits);
  const forAll = (free > 100 ? freeSide(free, freeGreat) : plainSide(levels, free, freeGreat)).map(
    fits,
  );
  const all = summed(paid.flatMap(pairsOf)).map(written).join('|');
  const atOnce = [prize, `${INGOTS}_${units * 10}`, `${PREMIUM}_1`].filter(Boolean).join('|');
  return paid.map((rmb, at) => ({
    排序: (pass * 100 + grade) * 100 + at + 1,
    轮数: grade,
    战令类型: pass,
    奖励排序: at + 1,
    领取条件值: (at + 1) * step,
    充值类型id: priceOf(pass),
    积分名称: name,
    免费奖励: forAll[at],
    付费奖励: rmb,
    // What all levels share stands with the first.
    ...(!at && { 战令激活奖励: atOnce, 前端展示奖励: all }),
  }));
}

const worthOfAll = (things: string) =>
  pairsOf(things).reduce((sum, [id, count]) => sum + count * worth(id), 0);

/**
 * Every tenth level but the last brings letters for premium summons, every fifth twice as much as
 * others.
 */
function paidSide(levels: number, total: number, great: string, share = 1 / 3) {
  const orders = `${PREMIUM}_${total > 10_000 ? 2 : 1}`;
  const steps = Array.from({ length: levels - 1 }, (_, at) => at + 1);
  const isGood = (level: number) => level % 10 === 0;
  const parts = (level: number) => (isGood(level) ? 0 : level % 5 ? 1 : 2);
  const left = total - worthOfAll(great) - steps.filter(isGood).length * worthOfAll(orders);
  const part = left / steps.reduce((sum, level) => sum + parts(level), 0);
  const usual = (level: number) => {
    const m = part * parts(level);
    // Things come whole: ingots make up for what they are worth more or less.
    const things = SHORT.filter((one) => worth(one) < m);
    const thing = goods(m * share, things[level % things.length]!);
    const ingots = Math.max((m * (1 - share)) / 2, m - worthOfAll(thing));
    return `${goods(ingots, INGOTS)}|${thing}`;
  };
  return [...steps.map((level) => (isGood(level) ? orders : usual(level))), great];
}

/** The same in small for everybody. */
function freeSide(total: number, great: string) {
  const steps = Array.from({ length: LEVELS - 1 }, (_, at) => at + 1);
  const part = (total - worthOfAll(great) - 2 * worth(MANUAL)) / 36;
  const step = (level: number) =>
    level % 10 ? goods(level % 5 ? part : 4 * part, INGOTS) : `${MANUAL}_1`;
  return [...steps.map(step), great];
}

/** Copper, and one thing at the end. */
const plainSide = (levels: number, total: number, great: string) => [
  ...Array.from({ length: levels - 1 }, () =>
    goods((total - worthOfAll(great)) / (levels - 1), COPPER, USUAL_LEVEL),
  ),
  great,
];
const written = ([id, count]: Pair) => `${id}_${count}`;

/** For rounds that begin after a hundred days. The sets of which the player chooses one stay. */
const later = tracks
  .filter(({ pass }) => pass !== Pass.CHOICE)
  .map((track) => ({ ...track, grade: 2, fits: forVeterans }));

export default [...tracks, ...later].flatMap(levelsOf);
