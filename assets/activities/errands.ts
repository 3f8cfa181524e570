/**
 * Two small events with icons of their own: three tasks for a host, and a week of errands whose
 * medals bring gifts.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

/** Medals for errands, a resource. */
const MEDALS = 51;

/** What is done, as `server/deeds.ts` numbers it, and how often. */
const errands: [deed: number, words: string, times: number][] = [
  [70, '挑战关卡', 3],
  [18, '挑战竞技场', 3],
];

export default [
  {
    id: 6001,
    group: Group.AD_Hades,
    kind: Kind.ALL_ACT,
    name: '群英来聚',
    sign: 'gathering',
    text: '三件小事，办完叫我。',
    days: [2, 9],
    rewards: [],
  },
  {
    id: 5001,
    group: Group.AD_KAOSHANG,
    kind: Kind.KSLZHU,
    name: '犒赏大会',
    sign: 'rewardPass',
    text: '告示贴好了，让我静一静。',
    days: [14, 21],
    isDaily: true,
    rewards: errands.map(([deed, words, times]) => ({
      param1: times,
      param2: times,
      param3: deed,
      desc: `${words}${times}次`,
      rwd0: `${MEDALS}_40|${goods(30, 2)}`,
    })),
  },
  {
    id: 5002,
    group: Group.AD_KAOSHANG,
    kind: Kind.KSLFU,
    name: '犒赏奖励',
    sign: 'rewards',
    text: '',
    days: [14, 21],
    rewards: [120, 280, 440].map((medals) => ({
      param1: medals,
      param2: medals,
      desc: `${medals}枚勋章`,
      rwd0: gift(30),
    })),
  },
] satisfies Plan[];
