/** Welfare, and what is always on. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

export default [
  {
    id: 101,
    group: Group.AD_FULI,
    kind: Kind.ALL_ACT,
    name: '每日福利',
    sign: 'tea',
    text: '坐下喝口茶，今天有你一份。',
    days: [0, 21],
    isDaily: true,
    rewards: [{ rwd0: gift(12), desc: '今天的一份' }],
  },
  {
    id: 201,
    group: Group.AD_LIMIT,
    kind: Kind.ALL_ACT,
    name: '限时好礼',
    sign: 'rewards',
    text: '每七天有一份新的。',
    days: [0, 21],
    rewards: [1, 8, 15].map((param1) => ({ rwd0: gift(60), param1 })),
  },
] satisfies Plan[];
