/** A new server's first weeks, and two cities that become one. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, worthOf } from './make';

export default [
  {
    id: 501,
    picture: 'event_climb.jpg',
    group: Group.AD_PANSHENG,
    kind: Kind.ALL_ACT,
    name: '七日登城',
    sign: 'lantern',
    text: '一天亮一盏，爷爷远远就看见了。',
    days: [0, 7],
    rewards: Array.from({ length: 7 }, (_, day) => ({
      rwd0: gift(20 + 10 * day),
      param1: day + 1,
    })),
  },
  {
    id: 401,
    picture: 'event_harbour.jpg',
    group: Group.AD_KAIFU,
    kind: Kind.ALL_ACT,
    name: '新城换宝',
    sign: 'swap',
    text: '这条鱼，昨天还没这么大。',
    days: [0, 7],
    rewards: [1, 4, 7].map((param1) => ({ rwd0: gift(40), param1 })),
  },
  {
    id: 631,
    picture: 'event_week.jpg',
    group: Group.AD_Recharge,
    kind: Kind.hd_DailyLogin,
    name: '七日有礼',
    sign: 'time',
    text: '天黑不怕，第几天我都记得。',
    days: [0, 7],
    rewards: [
      ...Array.from({ length: 7 }, () => ({ rwd0: gift(30) })),
      ...[6, 6, 6, 12, 12, 12, 30].map((units) => ({ rwd0: worthOf(units), units })),
    ],
  },
  {
    id: 301,
    picture: 'event_cities.jpg',
    group: Group.AD_MERAGESVR,
    kind: Kind.AC_MERGE_REWARD,
    name: '两城相会',
    sign: 'friends',
    text: '两座城靠岸了，船歇一会儿。',
    days: [7, 14],
    rewards: [{ rwd0: `${gift(100)}|${goods(50, 207011)}`, desc: '两城同贺' }],
  },
] satisfies Plan[];
