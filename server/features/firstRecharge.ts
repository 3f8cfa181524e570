/**
 * Gifts for the day's first payments: each tier can be claimed once, as soon as enough was paid.
 */

import { FunctionID } from '#enmu/FunctionID';
import { firstRechargeOf } from '#logic/entity/firstRecharge';
import { getBit } from '#utils/bits';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { beginOf } from '../calendar';
import { role } from '../core/accounts';
import { type Feature, refuse, type World } from '../feature';
import { reward } from '../goods';
import { PER_UNIT, rechargedToday } from '../player/recharge';
import { serverDayOn } from '../player/role';
import { ofRun } from '../player/runs';

const DONE = 1;
const NO_TIER = 3;
const TAKEN = 4;
const TOO_LITTLE = 5;

/**
 * The tiers depend on the server's age in days as well as on the calendar day, so they have to be
 * looked up for a particular day.
 */
const tiersOn = (world: World, day: number) =>
  firstRechargeOf(serverDayOn(world, day), TimerOfSvr.getDay(beginOf(day)));

const taken = ofRun(
  'firstRecharge',
  /** The day, and the tiers claimed on it as bits. */
  { day: 0, log: 0 },
  {
    name: '每日首充',
    now: ({ world }) => ({ day: world.today }),
    legacyFields: (player) => ({ day: role(player).day }),
    // Rewards of tiers that were paid for but not claimed, by the same two conditions as the
    // request below. The tiers are those of the stored day, to which the bits in log belong.
    unclaimed: (player, { day, log }) =>
      tiersOn(player.world, day)
        .filter(({ gear, yb }) => rechargedToday(player) >= yb * PER_UNIT && !getBit(log, gear))
        .map(({ rwds }) => rwds),
  },
  (player) => player.resend('2.12'),
);

export const feature: Feature = {
  opensWith: FunctionID.FID_ShouChong,

  atLogin: { '2.12': (player) => ({ dailychargelog: taken(player).log }) },

  requests: {
    '13.44'(player, { index }) {
      const { world } = player;
      const tier =
        tiersOn(world, world.today).find(({ gear }) => gear === index) ?? refuse(NO_TIER);
      const own = taken(player);
      if (getBit(own.log, index)) refuse(TAKEN);
      if (rechargedToday(player) < tier.yb * PER_UNIT) refuse(TOO_LITTLE);
      // Adding sets the bit only because it was found unset above. Index 3 adds 8; adding it twice
      // would give 16, the bit of index 4.
      own.log += 2 ** index;
      reward(player, tier.rwds);
      return DONE;
    },
  },
};
