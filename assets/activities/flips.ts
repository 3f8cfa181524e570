/** Cards to flip in a window of their own, and what brings the tickets for it. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { type PackPlan, type Plan, worthOf } from './make';

const TICKET = 430000;
const INGOTS = 2;

/**
 * Each call builds new objects, which `rowsOf` needs, as it finds a pack's number by identity.
 */
const packs = (things: (units: number) => string): PackPlan[] =>
  [6, 30, 68, 128].map((units) => ({
    units,
    name: `${units}元礼包`,
    limit: 3,
    goods: `${goods(units * 40, TICKET)}|${things(units)}`,
  }));

/**
 * Both lists are numbered in one go: `packs` gets 1370150 to 1370153, `packsAgain` the four after
 * them. With `kinds: 1` a pack holds four things, tickets included, as many as a row has room for.
 */
export default [
  {
    id: 3701,
    group: Group.AD_ZIXUANFANPAI,
    kind: Kind.ZiXuanFanPai,
    days: [3, 10],
    sign: 'cards',
    name: '自选翻牌',
    text: '牌洗好了。看牌，别看我。',
    rewards: [
      { rwd0: `${TICKET}_3` },
      { rwd0: `${TICKET}_1`, param1: INGOTS, param2: 25, limitCnt: 20 },
    ],
    packs: packs((units) => worthOf(units, { times: 2, kinds: 1 })),
    packsAgain: packs((units) => `${goods(units * 20, INGOTS)}|${goods(units * 20, 206193)}`),
  },
] satisfies Plan[];
