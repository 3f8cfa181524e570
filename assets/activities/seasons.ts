/** A new server's first weeks, and two cities that become one. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, smallGifts, swap, week } from './make';

/** What is counted, as `server/deeds.ts` numbers it. */
const STAGE_FIGHT = 70;
/** Of the beach; the exchange there takes nothing else. */
const PEARL = 206401;
/**
 * Bound once to the pearl and the rate 0.4, so each row of the exchange below brings just its own
 * three numbers. The daily task pays with the same constant, so a new id here changes what is
 * earned and what is taken together.
 */
const swapped = swap(PEARL, 0.4);

/**
 * The daily task and the pearl exchange share the window [0, 7], so pearls can be spent while they
 * are earned; seven rewards of 75 come to 525. The 3 in the task's desc is plain text beside
 * param1, so both have to change together.
 */
export default [
  {
    id: 401,
    picture: 'event_harbour.jpg',
    group: Group.AD_KAIFU,
    kind: Kind.AC_Guajiduihuan,
    name: '每日赶海',
    sign: 'tasks',
    text: '潮水刚退，沙子里亮晶晶的。',
    days: [0, 7],
    isDaily: true,
    rewards: [{ rwd0: `${PEARL}_75`, desc: '挑战3次关卡', param1: 3, param2: STAGE_FIGHT }],
  },
  {
    id: 622,
    picture: 'event_harbour.jpg',
    group: Group.AD_KAIFU,
    kind: Kind.AC_Guajishop,
    name: '珍珠换宝',
    sign: 'trade',
    text: '这条鱼，昨天还没这么大。',
    days: [0, 7],
    rewards: [
      swapped(100, 206193, 1),
      swapped(50, 207011, 2),
      swapped(50, 480012, 1),
      swapped(30, 480011, 3),
      swapped(30, 480002, 3),
      swapped(10, 2, 5),
    ],
  },
  {
    id: 631,
    picture: 'event_week.jpg',
    group: Group.AD_Recharge,
    kind: Kind.hd_DailyLogin,
    name: '七日有礼',
    sign: 'logins',
    text: '天黑不怕，第几天我都记得。',
    days: [5, 12],
    rewards: week(smallGifts, '480011_2|2_3'),
  },
  {
    id: 301,
    picture: 'event_cities.jpg',
    group: Group.AD_MERAGESVR,
    kind: Kind.AC_MERGE_REWARD,
    name: '两城相会',
    sign: 'twoCities',
    text: '两座城靠岸了，船歇一会儿。',
    days: [7, 14],
    rewards: [{ rwd0: `${gift(30)}|${goods(50, 207011)}`, desc: '两城同贺' }],
  },
  {
    id: 302,
    picture: 'event_cities.jpg',
    group: Group.AD_MERAGESVR,
    kind: Kind.AC_MERGE_SIGN,
    name: '相会七日',
    sign: 'logins',
    text: '新邻居来了，天天有见面礼。',
    days: [7, 14],
    rewards: week(smallGifts, '206192_1|2_5'),
  },
] satisfies Plan[];
