/** Gifts for the day's first payments: each tier once, as soon as enough was paid. */

import { FunctionID } from '#enmu/FunctionID';
import { firstRechargeOf } from '#logic/entity/firstRecharge';
import { getBit } from '#utils/bits';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Feature, ofPlayer, refuse } from '../feature';
import { give } from '../goods';
import { PER_UNIT, rechargedToday } from '../player/recharge';
import { serverDay } from '../player/role';

const DONE = 1;
const NO_TIER = 3;
const TAKEN = 4;
const TOO_LITTLE = 5;

/** A bit for each tier that was taken today. */
const taken = ofPlayer('firstRecharge', { log: 0 }, (player) => {
  player.resend('2.12');
});

export const feature: Feature = {
  opensWith: FunctionID.FID_ShouChong,

  atLogin: { '2.12': (player) => ({ dailychargelog: taken(player).log }) },

  newDay(player) {
    taken(player).log = 0;
  },

  requests: {
    '13.44'(player, { index }) {
      const { world } = player;
      const tiers = firstRechargeOf(serverDay(world), TimerOfSvr.getDay(world.now));
      const tier = tiers.find(({ gear }) => gear === index) ?? refuse(NO_TIER);
      const own = taken(player);
      if (getBit(own.log, index)) refuse(TAKEN);
      if (rechargedToday(player) < tier.yb * PER_UNIT) refuse(TOO_LITTLE);
      own.log += 2 ** index;
      give(player, tier.rwds);
      return DONE;
    },
  },
};
