/**
 * The fate treasure: a ring of lamps, gifts for many draws, and a shop for the points that they
 * bring.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, swap, worthOf } from './make';

const ticket = 430000;
const INGOTS = 2;
/** What a draw brings besides its prize. */
const POINT = 206411;
/**
 * Both the shop's rows and their price depend on this one binding of the point and the rate 5.
 */
const swapped = swap(POINT, 5);

/**
 * Spread first into each plan below, so a field written after it would win. The casts keep `days`
 * and `sign` from widening to number[] and string, which `satisfies` would check too late to
 * narrow.
 */
const own = {
  group: Group.AD_MINGYUNBAOZANG,
  days: [4, 11] as Plan['days'],
  sign: 'treasureRing' as const,
};

/**
 * The gift for draws grows by 3 for each draw and stops at 300: 10 draws give 40, 60 give 190,
 * while 100 would give 310 and so gets 300, as 200 does.
 */
export default [
  {
    ...own,
    id: 4701,
    kind: Kind.FateTrea,
    name: '命运宝藏',
    text: '灯自己会停，我管摇扇子。',
    rewards: [{ param3: 1 }],
  },
  {
    ...own,
    id: 4702,
    kind: Kind.FateTrea_Times,
    name: '抽奖有礼',
    text: '',
    rewards: [10, 30, 60, 100, 200].map((draws) => ({
      param1: draws,
      desc: `抽奖${draws}次`,
      rwd0: gift(Math.min(300, 10 + 3 * draws)),
    })),
  },
  {
    ...own,
    id: 4703,
    kind: Kind.FateTrea_Score,
    name: '积分商店',
    text: '',
    rewards: [
      swapped(400, 207012, 2),
      swapped(100, 206193, 3),
      swapped(50, 480012, 3),
      swapped(30, 480011, 5),
      swapped(30, 480002, 5),
      swapped(50, 207011, 5),
      swapped(30, 206192, 5),
      swapped(25, 480001, 10),
      swapped(10, 2, 20),
    ],
  },
  {
    ...own,
    id: 4704,
    kind: Kind.FateTrea_Rmb,
    name: '宝藏礼包',
    text: '',
    rewards: [{ rwd0: `${ticket}_1`, param1: INGOTS, param2: 25, limitCnt: 20 }],
    packs: [6, 30, 68, 128].map((units) => ({
      units,
      name: `${units}元礼包`,
      goods: `${goods(units * 40, ticket)}|${worthOf(units, { times: 2, kinds: 1 })}`,
      limit: 3,
    })),
  },
] satisfies Plan[];
