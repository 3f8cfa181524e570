/** The carnival of a new city. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, worthOf } from './make';

const days: Plan['days'] = [0, 7];
const ORDER = 207012;
/** What half of each day's packs is made of, by the day. */
const OF_THE_DAY = [480011, 480001, 206192, 480012, 480031, 390002, 206193];

export default [
  {
    id: 628,
    picture: 'event_carnival.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.AC_Chaozhileichong,
    name: '累计充值',
    sign: 'coins',
    text: '牌子写得大，远看也行。',
    days,
    rewards: [6, 30, 98, 198, 328, 648].map((units) => ({
      rwd0: worthOf(units, 0.5),
      desc: `充值${units}元`,
      param1: units * 10,
    })),
  },
  {
    id: 629,
    picture: 'event_carnival.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.hd_zhigou,
    name: '每日礼包',
    sign: 'rewards',
    text: '今天的鼓点，明天就换。',
    days,
    rewards: [],
    packsByDay: OF_THE_DAY.map((thing) =>
      [1, 3, 6, 12, 30].map((units) => ({
        units,
        name: `${units}元礼包`,
        goods: gift(units * (units < 10 ? 100 : 60), thing),
        limit: 1,
        isDaily: true,
      })),
    ),
  },
  {
    id: 630,
    picture: 'event_carnival.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.hd_xiangou,
    name: '限时礼包',
    sign: 'time',
    text: '第一份免费，先拿着。',
    days,
    rewards: [{ rwd0: `${gift(60)}|${ORDER}_5`, desc: '免费礼包' }],
    packs: [6, 30, 68, 128].map((units) => ({
      units,
      name: `${units}元礼包`,
      goods: worthOf(units),
      limit: 3,
    })),
  },
] satisfies Plan[];
