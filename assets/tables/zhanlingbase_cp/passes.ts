/** The levels of all passes: thirty each, with a free reward and one for who has unlocked it. */

import { goods } from '#balance';
import { heroPasses, Pass, skinPasses } from '#enmu/Pass';
import { type Pair, pairsOf, summed } from '#utils/pairs';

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
  /** Of several rounds, or sets of which the player chooses one, the number. */
  grade?: number;
  /** What only this pass has: it comes as soon as it is unlocked. */
  prize?: string;
}

const LEVELS = 30;
const INGOTS = 2;
const COPPER = 1;
const PREMIUM = 207012;
/** What all are short of takes turns. */
const SHORT = [480011, 480002, 206193];
/** Minutes of hunting that a unit of money is worth; a pass holds ten times its price. */
const UNIT = 20;
const TIMES = 10;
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

const skins = [450103, 450104, 450105];

export const tracks: Track[] = [
  { pass: Pass.DAILY, name: '每日点数', step: 96, units: 68, free: 500 },
  { pass: Pass.WAR, name: '征战点数', step: 64, units: 68, free: 500 },
  { pass: Pass.RANKED, name: '排位点数', step: 5 },
  { pass: Pass.LIMITED, name: '限时点数', step: 50 },
  ...heroPasses.map((pass) => ({ pass, name: '英雄点数', step: 50 })),
  ...PRIZES.map(([thing, count], at) => ({
    ...{ pass: Pass.CHOICE, name: '自选点数', step: 50, grade: at + 1 },
    prize: `${thing}_${count}`,
  })),
  { pass: Pass.ORNAMENTS, name: '饰品积分', step: 4 },
  { pass: Pass.FESTIVAL, name: '节日点数', step: 45 },
  { pass: Pass.ARENA, name: '竞技点数', step: 50 },
  { pass: Pass.LADDER, name: '天梯点数', step: 50 },
  { pass: Pass.RAIDS, name: '夺宝点数', step: 50 },
  { pass: Pass.ESCORT, name: '护送点数', step: 50 },
  { pass: Pass.PIONEER, name: '先锋积分', step: 60 },
  ...skinPasses.map((pass, at) => ({
    ...{ pass, name: '天', step: 1, units: 68, levels: 14, prize: `${skins[at]}_1` },
  })),
];

/** The goods of `recharge_cp` that unlock a pass. */
export const priceOf = (pass: number) => 4800 + (pass % 900);
export const UNITS = 30;

function levelsOf({ pass, name, step, units = UNITS, free = 60, ...more }: Track) {
  const { levels = LEVELS, grade = 1, prize } = more;
  const worth = (units * UNIT * TIMES) / levels;
  const paid = Array.from({ length: levels }, (_, at) => {
    const thing = SHORT[at % SHORT.length]!;
    return `${goods(worth / 3, INGOTS)}|${goods((worth * 2) / 3, thing)}`;
  });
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
    免费奖励: free > 100 ? goods(free / levels, INGOTS) : goods(free / levels, COPPER, USUAL_LEVEL),
    付费奖励: rmb,
    // What all levels share stands with the first.
    ...(!at && { 战令激活奖励: atOnce, 前端展示奖励: all }),
  }));
}
const written = ([id, count]: Pair) => `${id}_${count}`;

export default tracks.flatMap(levelsOf);
