/** For a week the expedition brings more, and its stages together bring gifts. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

/** Fifteen stages can be won in two days, and some events have only three such rounds. */
const goals = [5, 15, 30];

export default [
  {
    id: 203,
    group: Group.AD_LIMIT,
    kind: Kind.AC_Xunlong,
    name: '循环远征',
    sign: 'expedition',
    text: '马认得路，我认得马。',
    picture: 'event_expedition.jpg',
    days: [7, 14],
    rewards: goals.map((param1, at) => ({
      rwd0: gift(30 + 6 * at),
      param1,
      desc: `远征过${param1}关`,
    })),
  },
] satisfies Plan[];
