/** What somebody is the first to reach in his city; then all who live there get a gift. */

import { RankEm } from '#enmu/rank';

const INGOTS = 701002;

/** Ingots for the first step, and how many more for each that follows. */
const [LEAST, MORE] = [20, 10];

const kinds: [ranking: number, words: (goal: number) => string, goals: number[]][] = [
  [
    RankEm.RankEm_ZhanLi,
    (goal) => `战力达到${goal / 10000}万`,
    [30000, 50000, 70000, 100000, 150000, 200000, 300000, 500000, 800000, 1200000],
  ],
  [RankEm.RankEm_WuJing, (goal) => `试炼塔第${goal}层`, [50, 100, 150, 200, 250, 300]],
  [
    RankEm.RankEm_ZhengZhan,
    (goal) => `打通第${goal}关`,
    [100, 200, 300, 400, 500, 600, 700, 800, 900, 1000],
  ],
  [RankEm.RankEm_Lev, (goal) => `达到${goal}级`, [40, 60, 80, 100, 120, 130, 140, 150]],
];

export default kinds.flatMap(([rankType, words, goals], kind) =>
  goals.map((cond, step) => ({
    索引: (kind + 1) * 100 + step + 1,
    成就类型: kind + 1,
    达成条件: cond,
    达成奖励: `${INGOTS}_${LEAST + step * MORE}`,
    成就描述: words(cond),
    排行榜类型: rankType,
  })),
);
