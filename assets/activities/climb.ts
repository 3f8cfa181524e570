/** The climb of the first week: a lantern a day with its tasks, and chests for all that were done. */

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
  hunts: [3, '挂机收获'],
  quick: [4, '快速战斗'],
  summons: [5, '召唤英雄'],
  strengthen: [7, '强化装备'],
  hearts: [8, '赠送友情点'],
  dungeons: [10, '挑战副本'],
  divinations: [12, '占卜'],
  arena: [18, '挑战竞技场'],
  growth: [69, '培养伙伴'],
} as const;
type Task = [deed: keyof typeof deeds, times: number];

/**
 * Two tasks on the road and two of growth; and what is sold for half of its price. Tasks count from their day on, so those of
 * the last day must be possible within it.
 */
const days: [road: [Task, Task], growth: [Task, Task], offer: number][] = [
  [
    [
      ['stages', 5],
      ['hunts', 2],
    ],
    [
      ['strengthen', 3],
      ['summons', 2],
    ],
    480011,
  ],
  [
    [
      ['stages', 8],
      ['quick', 1],
    ],
    [
      ['strengthen', 8],
      ['hearts', 2],
    ],
    480002,
  ],
  [
    [
      ['stages', 8],
      ['arena', 3],
    ],
    [
      ['summons', 5],
      ['strengthen', 10],
    ],
    206193,
  ],
  [
    [
      ['dungeons', 3],
      ['stages', 10],
    ],
    [
      ['growth', 5],
      ['divinations', 10],
    ],
    480011,
  ],
  [
    [
      ['arena', 5],
      ['quick', 2],
    ],
    [
      ['growth', 8],
      ['summons', 3],
    ],
    480012,
  ],
  [
    [
      ['stages', 10],
      ['dungeons', 5],
    ],
    [
      ['summons', 8],
      ['growth', 10],
    ],
    480002,
  ],
  [
    [
      ['arena', 5],
      ['hunts', 3],
    ],
    [
      ['hearts', 3],
      ['divinations', 5],
    ],
    206193,
  ],
];

const task = ([deed, param1]: Task, tab: number): RewardPlan => ({
  param1,
  param2: deeds[deed][0],
  bgRes: tab,
  desc: `${deeds[deed][1]}${param1}次`,
  rwd0: gift(5),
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
    rewards: ['2_7', '2_10', '480011_1', '206193_1'].map((rwd0, at) => ({
      param1: 8 * (at + 1),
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
        { rwd0: gift(8), desc: '今天的灯油', bgRes: GIFTS },
        ...road.map((one) => task(one, ROAD)),
        ...growth.map((one) => task(one, GROWTH)),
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
