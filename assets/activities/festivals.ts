/**
 * The lantern festival and the spring festival. They come every three weeks, under the name of the
 * feast that is on: `src/render/activity/fest/feasts.ts` has what its host says where no text stands
 * here.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, type RewardPlan, smallGifts, swap, week, worthOf } from './make';

/**
 * Something to eat, which each feast calls by another name. Only the lantern festival gives it, and
 * takes it back.
 */
const TREAT = 206402;
const swapped = swap(TREAT, 0.4);
const with_ = (treats: number) => (reward: RewardPlan) => ({
  ...reward,
  rwd0: `${TREAT}_${treats}|${reward.rwd0}`,
});

const sums = [6, 30, 98, 198, 328, 648].map((units) => ({
  rwd0: worthOf(units, { times: 0.5 }),
  desc: `充值${units}元`,
  param1: units * 10,
}));
const packs = [6, 30, 68, 128].map((units) => ({
  units,
  name: `${units}元礼包`,
  goods: worthOf(units),
  limit: 3,
}));

/** Turns over the cards of the spring festival. */
const TICKET = 430000;

const lanterns = { group: Group.AD_FEST, days: [7, 14] as Plan['days'], picture: 'lanterns.jpg' };
const spring = { group: Group.AD_XinChunAc, days: [14, 21] as Plan['days'], picture: 'spring.jpg' };

export default [
  {
    ...lanterns,
    id: 1101,
    kind: Kind.YuanDan_DengLu,
    name: '登录',
    sign: 'logins',
    text: '',
    // The last day brings what the other treats would have bought.
    rewards: week(
      smallGifts.map((gift) => `${TREAT}_9|${gift}`),
      '207012_1',
    ).map((reward) => (reward.units ? with_(25)(reward) : reward)),
  },
  {
    ...lanterns,
    id: 1102,
    kind: Kind.JRZL,
    name: '战令',
    sign: 'feastPass',
    text: '走完三十盏，腿会自己舞。',
    picture: 'lanterns_pass.jpg',
    rewards: [],
  },
  {
    ...lanterns,
    id: 1103,
    kind: Kind.Festival_Shop,
    name: '礼包',
    sign: 'packs',
    text: '',
    rewards: [{ rwd0: gift(40), desc: '免费礼包' }].map(with_(60)),
    packs: packs.map((pack) => ({ ...pack, goods: `${TREAT}_${2 * pack.units}|${pack.goods}` })),
  },
  {
    ...lanterns,
    id: 1104,
    kind: Kind.YuanDan_LeiChong,
    name: '累充',
    sign: 'pile',
    text: '灯上写得清清楚楚。',
    rewards: sums,
  },
  {
    ...lanterns,
    id: 1105,
    kind: Kind.YuanDan_KuanZhan,
    name: '兑换',
    sign: 'trade',
    text: '好吃的都能换，我一口没动。',
    rewards: [
      swapped(48, 207012, 5),
      swapped(20, 480011, 10),
      swapped(20, 480002, 10),
      swapped(20, 206193, 10),
      swapped(16, 207011, 10),
      swapped(20, 480012, 10),
      swapped(10, 430032, 20),
      swapped(10, 2, 20),
    ],
  },
  {
    ...spring,
    id: 6601,
    kind: Kind.hd_XinChunLogin,
    name: '登录',
    sign: 'logins',
    text: '',
    rewards: week(smallGifts, `${TICKET}_1|2_2`),
  },
  {
    ...spring,
    id: 6602,
    kind: Kind.hd_XinChunZhanLing,
    name: '战令',
    sign: 'feastPass',
    text: '一步一个脚印，有点大。',
    picture: 'spring_pass.jpg',
    rewards: [],
  },
  {
    ...spring,
    id: 6603,
    kind: Kind.hd_XinChunShop,
    name: '礼包',
    sign: 'packs',
    text: '',
    rewards: [{ rwd0: `${TICKET}_1`, desc: '免费礼包', limitCnt: 3 }],
    packs: packs.map((pack) => ({
      ...pack,
      goods: `${goods(pack.units * 40, TICKET)}|${worthOf(pack.units, { times: 2, kinds: 1 })}`,
    })),
  },
  {
    ...spring,
    id: 6604,
    kind: Kind.hd_XinChunLeiChong,
    name: '累充',
    sign: 'pile',
    text: '灯上写得清清楚楚。',
    rewards: sums,
  },
  {
    ...spring,
    id: 6605,
    kind: Kind.hd_XinChunQingDian,
    name: '翻牌',
    sign: 'cards',
    text: '翻吧，我不偷看。',
    rewards: [
      { param1: 3, rwd0: goods(30, 2) },
      { param1: 6, rwd0: goods(30, 480011) },
      { param1: 9, rwd0: goods(50, 207011) },
      { param1: 12, rwd0: goods(100, 206193) },
    ],
  },
] satisfies Plan[];
