/** For seven days magpies build a bridge: tasks bring its stones, and their number opens chests. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

const chests: [tasks: number, worth: number][] = [
  [4, 30],
  [8, 40],
  [13, 65],
];

export default [
  {
    id: 3432,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.Panel_Qixi,
    name: '鹊桥相会',
    sign: 'bridge',
    text: '桥是我修的，头上的包也是。',
    picture: 'bridge.jpg',
    days: [7, 14],
    rewards: chests.map(([param1, worth]) => ({ param1, rwd0: gift(worth) })),
  },
] satisfies Plan[];
