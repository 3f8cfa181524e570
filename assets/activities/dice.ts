/** The dice board, gifts for many dots, and tasks that bring dice. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Plan, RewardPlan } from './make';

const DIE = 430008;
/** So many ingots that are recharged bring a die. */
const RECHARGE = 60;

const own = {
  group: Group.AD_Shake,
  days: [7, 14] as Plan['days'],
  sign: 'dice' as const,
};

const dots = (param1: number, rwd0: string): RewardPlan => ({
  param1,
  rwd0,
  desc: `掷出${param1}点`,
});
/**
 * What is done, as `server/deeds.ts` numbers it, how often, and where: an action of `GameAction`.
 */
const task = (desc: string, param1: number, param2: number, bgRes: number): RewardPlan => ({
  desc,
  param1,
  param2,
  bgRes,
  rwd0: `${DIE}_1`,
});

export default [
  {
    ...own,
    id: 5201,
    kind: Kind.Shake,
    name: '骰子寻宝',
    text: '你掷骰，我捣药，一起蹦。',
    rewards: [{ param3: 1, param4Desc: RECHARGE }],
  },
  {
    ...own,
    id: 5202,
    kind: Kind.Shake_Points,
    name: '点数有礼',
    text: '',
    rewards: [
      dots(20, goods(40, 2)),
      dots(50, goods(60, 480011)),
      dots(100, goods(100, 207011)),
      dots(160, goods(150, 480012)),
      dots(240, goods(200, 206193)),
      dots(320, goods(400, 207012)),
    ],
  },
  {
    ...own,
    id: 5203,
    kind: Kind.Shake_DayTask,
    name: '每日骰子',
    text: '',
    isDaily: true,
    rewards: [task('竞技场挑战3次', 18, 3, 6), task('日常副本2次', 10, 2, 8)],
  },
  {
    ...own,
    id: 5204,
    kind: Kind.Shake_Task,
    name: '活动骰子',
    text: '',
    rewards: [
      task('召唤英雄10次', 5, 10, 48),
      task('占卜30次', 12, 30, 28),
      task('爬塔5层', 27, 5, 7),
      task('花费1000元宝', 42, 1000, 118),
    ],
  },
] satisfies Plan[];
