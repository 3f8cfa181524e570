/**
 * Benefits of VIP levels besides more tries: stronger heroes, a gift to buy for each level, and one
 * a day.
 */

import { Resource } from '#enmu/item';
import { vipAttrs } from '#logic/entity/vip';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, once, refuse } from '../feature';
import { handOver, reward, take } from '../goods';
import { vipLevel, vipRow } from '../player/recharge';

const DONE = 1;
const ResultCode = { unknown: 3, had: 4, tooLow: 5, poor: 6 } as const;
const HAD_TODAY = 3;

const gifts = ofPlayer('vipGifts', { bought: [] as number[] }, (player) => {
  player.resend('13.31');
  player.resend('2.22');
});

/** The VIP level at which today's gift was claimed, plus one; 0 if it wasn't claimed. */
const daily = ofPlayer('vipDaily', { taken: 0 }, (player) => player.resend('2.12'));

const bitsOf = (ids: readonly number[]) => ids.reduce((bits, id) => bits | (1 << id), 0);

export const feature: Feature = {
  atLogin: {
    '2.12': (player) => ({ vipdaily: daily(player).taken }),
    '13.31': (player) => ({ vipgiftlog: bitsOf(gifts(player).bought) }),
    // One bit for each VIP level.
    '2.22': (player) => ({ nVipYBPrize: bitsOf(gifts(player).bought.map((id) => id - 1)) }),
  },
  newDay(player) {
    daily(player).taken = 0;
  },

  requests: {
    '13.30'(player, { index }) {
      const gift = GetLB('viplibao_cp').find(index) ?? refuse(ResultCode.unknown);
      if (vipLevel(player) < gift.vip) refuse(ResultCode.tooLow);
      const { bought } = gifts(player);
      once(bought, gift.id, ResultCode.had);
      take(player, [[Resource.INGOTS, gift.money]], ResultCode.poor);
      handOver(player, GetLB('vipbase_cp').getDetail(gift.vip)!.reward);
      return { code: DONE, parm1: bitsOf(bought) };
    },
    '13.34'(player) {
      const own = daily(player);
      if (own.taken) refuse(HAD_TODAY);
      own.taken = vipLevel(player) + 1;
      reward(player, vipRow(player).dailyRwd);
      return DONE;
    },
  },

  grown: (player) => ({ gains: vipAttrs(vipLevel(player)) }),
};
