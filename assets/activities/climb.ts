/**
 * The climb of the first week: a lantern a day with its tasks, and chests for all that were done.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, ingots, type Plan, type RewardPlan } from './make';

/** The chests' row; the days hook onto it. */
const CHESTS = 501;
const INGOTS = 2;
/** On which tab a task lies. */
const [GIFTS, ROAD, GROWTH, OFFERS] = [0, 1, 2, 3];

/** What is counted (`server/deeds.ts`), and what it is called. */
const deeds = {
  stages: [2, '征战过关'],
  summons: [5, '召唤英雄'],
  hearts: [8, '赠送友情点'],
  dungeons: [10, '挑战副本'],
  divinations: [12, '占卜'],
  arena: [18, '挑战竞技场'],
  growth: [69, '培养伙伴'],
} as const;
type Task = [deed: keyof typeof deeds, times: number];

/**
 * A task on the road, one of growth, and what is sold at half price. Tasks count from their day on,
 * so those of the last day must be possible within it.
 */
const days: [road: Task, growth: Task, offer: number][] = [
  [['stages', 5], ['summons', 2], 480011],
  [['stages', 8], ['hearts', 2], 480002],
  [['arena', 3], ['summons', 5], 206193],
  [['dungeons', 3], ['growth', 5], 480011],
  [['arena', 5], ['growth', 8], 480012],
  [['stages', 10], ['summons', 8], 480002],
  [['arena', 5], ['divinations', 5], 206193],
];

const task = ([deed, param1]: Task, tab: number): RewardPlan => ({
  param1,
  param2: deeds[deed][0],
  bgRes: tab,
  desc: `${deeds[deed][1]}${param1}次`,
  rwd0: gift(30),
});

export default [
  {
    id: CHESTS,
    picture: 'event_climb.jpg',
    group: Group.AD_PANSHENG,
    kind: Kind.AC_ChaozhiLiBao,
    name: '七日登城',
    sign: 'climb',
    text: '一天亮一盏，爷爷远远就看见了。',
    days: [0, 7],
    rewards: ['2_15', '480011_1', '206193_1'].map((rwd0, at) => ({
      param1: 6 * (at + 1),
      rwd0,
    })),
  },
  ...days.map(
    ([road, growth, offer], i): Plan => ({
      id: CHESTS + 1 + i,
      group: Group.AD_PANSHENG,
      kind: Kind.AC_Guajiduihuan,
      name: `第${i + 1}天`,
      sign: 'climb',
      text: '',
      days: [i, 7],
      more: { 主标签: CHESTS },
      rewards: [
        { rwd0: gift(30), desc: '今天的灯油', bgRes: GIFTS },
        task(road, ROAD),
        task(growth, GROWTH),
        {
          rwd0: goods(100, offer),
          desc: '半价',
          limitCnt: 2,
          bgRes: OFFERS,
          param1: ingots(50),
          param3: INGOTS,
        },
      ],
    }),
  ),
] satisfies Plan[];
