/**
 * The new hero gives a dinner: whoever orders something before gets a gift on that day and on each
 * one after.
 */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, worthOf } from './make';

/** The contract calls the hero who is sold. */
const CONTRACT = 411013;

export default [
  {
    id: 3451,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.NewCard_PreSell,
    name: '英雄预售',
    sign: 'advance',
    text: '第四天开席，先留个座。',
    picture: 'event_newHero.jpg',
    days: [14, 21],
    rewards: [
      { desc: '小礼包', rwd0: worthOf(30), units: 30 },
      { desc: '大礼包', rwd0: worthOf(68), units: 68 },
      { desc: '白泽', rwd0: `${CONTRACT}_1`, units: 128 },
      ...[4, 5, 6, 7].map((param1) => ({ param1, rwd0: gift(60) })),
    ],
  },
] satisfies Plan[];
