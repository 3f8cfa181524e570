/** The main quest once the pot is covered: there is always another lamp, and each round names what goes on besides the road. */

import { Deed } from '../../../server/deeds';

/** The last task of the story, by its id and its place. */
const STORY = { last: 1302, index: 302 };
/**
 * Each takes a regular player twelve days, from the 75th on: one goal is reached after the other, every day and a half.
 * Who has covered the pot later finds more of them done.
 */
const ROUNDS = 20;

interface Goal {
  type: number;
  name: (count: number) => string;
  /** Where a task leads, as a number of `GameAction`. */
  leadsTo: number;
  /** What is asked for first, how much more each round, and where it ends. */
  first: number;
  more: number;
  last?: number;
  brings: string;
}

/** As states are called in `server/achievements.ts`. */
const [POWER, BABEL, PURGATORY] = [14, 122, 185];

const goals: readonly Goal[] = [
  {
    type: Deed.TOWER,
    name: (n) => `帮阿归扫${n}层`,
    leadsTo: 7,
    first: 500,
    more: 36,
    brings: '480012_1',
  },
  {
    type: Deed.LADDER,
    name: (n) => `天梯挑战${n}次`,
    leadsTo: 13,
    first: 365,
    more: 60,
    brings: '480031_5',
  },
  {
    type: BABEL,
    name: (n) => `通天塔到${n}层`,
    leadsTo: 239,
    first: 70,
    more: 3,
    last: 150,
    brings: '480002_2',
  },
  {
    type: Deed.RANKED_WIN,
    name: (n) => `排位赛赢${n}场`,
    leadsTo: 33,
    first: 170,
    more: 28,
    brings: '480011_1',
  },
  {
    type: Deed.BELIEF,
    name: (n) => `新灯祈福${n}次`,
    leadsTo: 199,
    first: 410,
    more: 66,
    brings: '207068_3',
  },
  {
    type: PURGATORY,
    name: (n) => `炼狱做完${n}层`,
    leadsTo: 211,
    first: 118,
    more: 8,
    last: 230,
    brings: '390002_5',
  },
  {
    type: Deed.ARENA,
    name: (n) => `竞技场打${n}场`,
    leadsTo: 6,
    first: 420,
    more: 60,
    brings: '480011_1',
  },
  {
    type: POWER,
    name: (n) => `战力到${n}万`,
    leadsTo: 17,
    first: 28,
    more: 1,
    brings: '701002_20',
  },
];

const tasks = Array.from({ length: ROUNDS }, (_, round) =>
  goals.flatMap((goal) => {
    const count = goal.first + round * goal.more;
    return count <= (goal.last ?? count) ? [{ ...goal, count }] : [];
  }),
).flat();

export default tasks.map(({ type, name, leadsTo, brings, count }, at) => {
  const [id, index] = [STORY.last + at + 1, STORY.index + at + 1];
  return {
    任务id: id,
    任务类型: type,
    任务完成条件: count,
    前置任务: id - 1,
    下个任务id: at + 1 < tasks.length ? id + 1 : '',
    行为: leadsTo,
    索引: index,
    任务名称: name(count),
    奖励物品: `${brings}|600003_${Math.round(60 * index ** 0.7)}`,
  };
});
