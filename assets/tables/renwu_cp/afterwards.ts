/**
 * The main quest once the pot is covered: there is always another lamp, and each round names what
 * goes on besides the road.
 */

import { Deed } from '../../../server/deeds';

/** The last task of the story, by its id and its place. */
const STORY = { last: 1302, index: 302 };
/** After these they begin again. */
const ROUNDS = 20;
/** Counts only what is done once the task is given. */
const FROM_NOW = 1;

interface Goal {
  type: number;
  name: (count: number) => string;
  /** Where a task leads, as a number of `GameAction`. */
  leadsTo: number;
  /** What a regular player does in a day or two. */
  count: number;
  brings: string;
}

const goals: readonly Goal[] = [
  {
    type: Deed.TOWER,
    name: (n) => `再帮阿归扫${n}层`,
    leadsTo: 7,
    count: 4,
    brings: '480012_1',
  },
  {
    type: Deed.LADDER,
    name: (n) => `天梯再战${n}场`,
    leadsTo: 13,
    count: 8,
    brings: '480031_5',
  },
  {
    type: Deed.BABEL,
    name: (n) => `通天塔再走${n}层`,
    leadsTo: 239,
    count: 5,
    brings: '480002_2',
  },
  {
    type: Deed.RANKED_WIN,
    name: (n) => `排位再赢${n}场`,
    leadsTo: 33,
    count: 3,
    brings: '480011_1',
  },
  {
    type: Deed.BELIEF,
    name: (n) => `新灯再祈福${n}次`,
    leadsTo: 199,
    count: 3,
    brings: '207068_3',
  },
  {
    type: Deed.PURGATORY,
    name: (n) => `炼狱再走${n}层`,
    leadsTo: 211,
    count: 2,
    brings: '390002_5',
  },
  {
    type: Deed.ARENA,
    name: (n) => `竞技场再打${n}场`,
    leadsTo: 6,
    count: 8,
    brings: '480011_1',
  },
  {
    type: Deed.GROWTH,
    name: (n) => `再培养伙伴${n}次`,
    leadsTo: 303,
    count: 10,
    brings: '701002_20',
  },
];

const tasks = Array.from({ length: ROUNDS }, () => goals).flat();

export default tasks.map(({ type, name, leadsTo, brings, count }, at) => {
  const [id, index] = [STORY.last + at + 1, STORY.index + at + 1];
  return {
    任务id: id,
    任务类型: type,
    任务完成条件: count,
    额外参数1: FROM_NOW,
    前置任务: id - 1,
    下个任务id: at + 1 < tasks.length ? id + 1 : STORY.last + 1,
    行为: leadsTo,
    索引: index,
    任务名称: name(count),
    奖励物品: `${brings}|600003_${Math.round(60 * index ** 0.7)}`,
  };
});
