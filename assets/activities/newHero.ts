/** A new hero comes to stay. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

export default [
  {
    id: 3401,
    picture: 'event_newHero.jpg',
    group: Group.AD_SOMENEWCARD,
    kind: Kind.NewCard_DailyLogin,
    name: '新客登场',
    sign: 'newHero',
    text: '我记得你的名字，还有生日。',
    days: [0, 21],
    rewards: [1, 4, 8, 11, 15, 18].map((param1) => ({ rwd0: gift(40), param1 })),
  },
] satisfies Plan[];
