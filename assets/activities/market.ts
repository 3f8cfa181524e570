/**
 * What can be had around the neon market: packs for those who want more customers, and goods for
 * its coins.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

const COINS = 78;
const COINS_A_MINUTE = 5;
/** What a unit of money brings besides the drinks. */
const MINUTES_A_UNIT = 60;
/** The market's stamina, in bottles. */
const DRINK = 206194;

const days: Plan['days'] = [7, 14];

/**
 * What a row holds in minutes, what it is, how often it can be had, and the points that unlock it:
 * a regular player gets 120 to 250 in a round. The first is there for whoever has bought all else.
 */
const wares = [
  [10, 480001, 40, 0],
  [30, 480011, 3, 0],
  [15, 480002, 4, 0],
  [10, 207068, 3, 0],
  [50, 207011, 1, 40],
  [10, 480036, 3, 40],
  [30, 206192, 1, 70],
  [60, 430041, 1, 95],
  [100, 206193, 1, 120],
] as const;

export default [
  {
    id: 753,
    group: Group.AD_Neon,
    kind: Kind.hd_xiangou,
    name: '市场礼包',
    sign: 'packs',
    text: '喝一口，再招呼一位。',
    days,
    isDaily: true,
    rewards: [{ rwd0: `${DRINK}_10|${gift(30)}`, desc: '免费礼包' }],
    packs: [
      [6, 20, 2],
      [12, 40, 2],
      [30, 100, 1],
      [68, 200, 1],
    ].map(([units = 0, drinks, limit = 1]) => ({
      units,
      name: `${units}元礼包`,
      goods: `${DRINK}_${drinks}|${gift(units * MINUTES_A_UNIT)}`,
      limit,
      isDaily: true,
    })),
  },
  {
    id: 754,
    group: Group.AD_NeonDuiHuan,
    kind: Kind.NiHongDuiHuan,
    name: '积分兑换',
    sign: 'trade',
    text: '灯越亮，货越好。',
    days,
    rewards: wares.map(([minutes, thing, limitCnt, points]) => ({
      rwd0: goods(minutes, thing),
      limitCnt,
      param1: minutes * COINS_A_MINUTE,
      param2: points,
      param3: COINS,
    })),
  },
] satisfies Plan[];
