/** The carnival of a new city. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, worthOf } from './make';

/**
 * All six plans share this span. Its end of 7 is also the last one at which `rowsOf` still passes
 * goods through `forNewcomers`, so 480002 in the larger packs becomes 480021; with an end of 8 it
 * would stay.
 */
const days: Plan['days'] = [0, 7];
const ORDER = 207012;
/**
 * Only packs whose price is a key of `TICKETS` get it: the one for 12 units ends in `|206130_2`,
 * while those for 1 and 3 find nothing there and add no text.
 */
const TICKET = 206130;
/** What lies around the wheel. */
const PRIZES = [
  `${ORDER}_2`,
  goods(100, 480001),
  goods(150, 2),
  goods(100, 480012),
  `${ORDER}_1`,
  goods(120, 480011),
  goods(200, 480004),
  `${ORDER}_1`,
  goods(100, 206193),
  goods(100, 206191),
];
/** Tickets for the wheel that packs of so many units hold. */
const TICKETS: Record<number, number> = { 6: 1, 12: 2, 30: 4 };
/** What half of each day's packs is made of, by the day: things that a newcomer can use by then. */
const OF_THE_DAY = [480011, 480001, 206192, 480022, 480031, 390002, 206193];

/**
 * The place in `OF_THE_DAY` is the day, and `rowsOf` turns each day's five packs into one row.
 * Packs are numbered by position through all days, here 1062950 to 1062984, so another price or a
 * new order shifts the numbers of those behind it. Up to 50 packs fit before the numbers reach
 * those of activity 630. Below 10 units a pack is worth 100 m a unit, above that 60: 6 units give
 * 600 m, 12 give 720.
 */
export default [
  {
    id: 627,
    picture: 'event_carnival.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.hd_Upgrade,
    name: '冲级有礼',
    sign: 'level',
    text: '你升一级，我敲一下。',
    days,
    rewards: [],
  },
  {
    id: 628,
    picture: 'event_carnival.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.AC_Chaozhileichong,
    name: '累计充值',
    sign: 'pile',
    text: '牌子写得大，远看也行。',
    days,
    rewards: [6, 30, 98, 198, 328, 648].map((units) => ({
      rwd0: worthOf(units, { times: 0.5 }),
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
    sign: 'packs',
    text: '今天的鼓点，明天就换。',
    days,
    rewards: [],
    packsByDay: OF_THE_DAY.map((thing) =>
      [1, 3, 6, 12, 30].map((units) => ({
        units,
        name: `${units}元礼包`,
        goods:
          gift(units * (units < 10 ? 100 : 60), thing) +
          (TICKETS[units] ? `|${TICKET}_${TICKETS[units]}` : ''),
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
    sign: 'hourglass',
    text: '第一份免费，先拿着。',
    days,
    rewards: [{ rwd0: gift(60), desc: '免费礼包' }],
    packs: [6, 30, 68, 128].map((units) => ({
      units,
      name: `${units}元礼包`,
      goods: worthOf(units),
      limit: 3,
    })),
  },
  {
    id: 633,
    picture: 'carnivalNight.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.hd_kuizeng,
    name: '狂欢转盘',
    sign: 'feastWheel',
    text: '转吧，我用鼓给你伴奏。',
    days,
    rewards: [{ rwd0: PRIZES.join('|'), desc: '转盘上的礼' }],
  },
  {
    id: 632,
    picture: 'bossStreet.jpg',
    group: Group.AD_OpenSvr,
    kind: Kind.hd_xuanshang,
    name: '狂欢悬赏',
    sign: 'wanted',
    text: '他也走丢了，打醒就好。',
    days,
    rewards: [],
  },
] satisfies Plan[];
