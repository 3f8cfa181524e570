/** Packs for newly unlocked features, each offered for three days and sold once. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { helpPacks } from '#logic/entity/help';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { refund } from '../../player/recharge';
import { isOpen } from '../../player/role';

const ResultCode = { closed: 1, noPack: 2, bought: 3, over: 4 } as const;

/**
 * An entry stays in the list after it expires or is bought; only `endtime` and `buyed` tell its
 * state.
 */
interface Help {
  funcid: number;
  payindex: number;
  endtime: number;
  buyed: boolean;
}

const help = ofPlayer('help', { all: [] as Help[] }, (player) => player.resend('13.70'));

const helpWith = (player: Player, funcid: number, payindex: number) =>
  help(player).all.find((one) => one.funcid === funcid && one.payindex === payindex);

/**
 * Runs at each level-up and each new day, so it has to be repeatable: packs that already have an
 * entry are passed over.
 */
function offer(player: Player) {
  if (!isOpen(player, FunctionID.FID_LifeLongHelp)) return;
  for (const { id: funcid, tap: payindex, time } of helpPacks()) {
    // Entries are never removed, so an expired or bought pack also counts here and isn't offered a
    // second time.
    if (!isOpen(player, funcid) || helpWith(player, funcid, payindex)) continue;
    help(player).all.push({ funcid, payindex, endtime: player.world.now + time, buyed: false });
  }
}

export const feature: Feature = {
  atLogin: {
    '13.70': (player) => ({
      infos: help(player).all.filter(({ endtime }) => endtime > player.world.now),
    }),
  },

  login(player) {
    for (const { id, tap, time } of helpPacks()) {
      const offered = helpWith(player, id, tap);
      if (offered) offered.endtime = player.world.endsWithin(offered.endtime, time);
    }
  },
  levelUp: offer,
  newDay: offer,

  queries: {
    /** Checks a pack before payment. */
    [QueryType.QT_PRECHECK_LIFELONG]: (player, { parm1, parm2 }) => {
      const [funcid, payindex] = [Number(parm1), Number(parm2)];
      // Tells a pack that doesn't exist from one that exists but hasn't been offered to this
      // player, which the next step refuses as closed.
      if (!helpPacks().some(({ id, tap }) => id === funcid && tap === payindex))
        refuse(ResultCode.noPack);
      const offered = helpWith(player, funcid, payindex) ?? refuse(ResultCode.closed);
      if (offered.buyed) refuse(ResultCode.bought);
      // An offer is over in the very second of its `endtime`, just as 13.70 lists only later ones.
      if (offered.endtime <= player.world.now) refuse(ResultCode.over);
      return 0;
    },
  },

  /** Paid packs are delivered even if the offer has expired. */
  paid(player, goods) {
    const pack = helpPacks().find(({ recharge }) => recharge === goods);
    if (!pack) return;
    const offered = helpWith(player, pack.id, pack.tap);
    // A second payment for the same pack is refunded instead of delivered; `buyed` is what tells
    // them apart.
    if (offered?.buyed) {
      refund(player, goods);
      return;
    }
    reward(player, pack.rwds);
    // The entry can be absent, since a payment is matched by its goods alone; the pack is
    // delivered all the same.
    if (offered) offered.buyed = true;
  },
};
