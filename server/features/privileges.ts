/**
 * The shop for privileges, which sells lasting benefits for money and a daily selection for ingots.
 */

import { Resource } from '#enmu/item';
import { FOR_EVER, privilegeOf } from '#logic/entity/privileges';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { handOver, take } from '../goods';
import { hasForEver, hold } from '../player/privileges';
import { refund } from '../player/recharge';

/** Type of the packs in this shop. */
const KIND = 3;
const DONE = 1;
const ResultCode = { unknown: 3, had: 4, poor: 5 } as const;

/** Packs bought for ingots, with the time at which they expire. */
const choices = ofPlayer(
  'dailyChoices',
  { infos: [] as { itemid: number; itemcount: number; endtime: number }[] },
  (player, { infos }) => player.send('13.35', { infos }),
);

/**
 * Both ways of buying end here, after payment: paid calls it for money, and request 13.48 for
 * ingots. Packs without a privilege only bring their goods.
 */
function hand(player: Player, { index, rwd }: Row<'daijingxuan_cp'>) {
  const privilege = privilegeOf(index);
  if (privilege) hold(player, privilege);
  handOver(player, rwd);
}

export const feature: Feature = {
  login(player) {
    for (const one of choices(player).infos) {
      const { day = 0 } = GetLB('daijingxuan_cp').find(one.itemid) ?? {};
      one.endtime = player.world.endsWithin(one.endtime, day * DAY);
    }
  },
  newDay(player) {
    const own = choices(player);
    const { now } = player.world;
    // FOR_EVER is tested by itself, so its value needn't be later than now. An entry that ends
    // exactly now is dropped.
    own.infos = own.infos.filter(({ endtime }) => endtime === FOR_EVER || endtime > now);
  },

  paid(player, rechargeid) {
    const [pack] = GetLB('daijingxuan_cp').where({ type: KIND, rechargeid });
    if (!pack) return;
    // The money is already spent here, so a purchase that would add nothing is given back instead
    // of refused.
    if (hasForEver(player, privilegeOf(pack.index) ?? 0)) refund(player, rechargeid);
    else hand(player, pack);
  },

  requests: {
    '13.48'(player, { index }) {
      const pack = GetLB('daijingxuan_cp').find(index);
      // Packs with a rechargeid cost money and go through paid, so they can't be had for ingots
      // here.
      if (pack?.type !== KIND || pack.rechargeid) return refuse(ResultCode.unknown);
      const { infos } = choices(player);
      if (infos.some(({ itemid }) => itemid === index)) refuse(ResultCode.had);
      take(player, [[Resource.INGOTS, pack.nowPrice]], ResultCode.poor);
      // The day of purchase counts as the first: 1 day ends at the next midnight, 7 days end 6
      // days after that. A pack without a day never ends.
      const endtime = pack.day ? player.world.tomorrow + (pack.day - 1) * DAY : FOR_EVER;
      infos.push({ itemid: index, itemcount: 1, endtime });
      hand(player, pack);
      return DONE;
    },
  },
};
