/** Gifts for the money recharged on a single day. New servers have different ones. */

import { FunctionID } from '#enmu/FunctionID';
import { rechargeGiftsOf } from '#logic/entity/rechargeGifts';
import { role } from '../core/accounts';
import { answeredBy, type Feature, once, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { PER_UNIT, rechargedToday } from '../player/recharge';
import { serverDay, serverDayOn } from '../player/role';
import { ofRun } from '../player/runs';

/**
 * Result codes for `errcode` in the answer to "28.144".
 */
const NO_GIFT = 1;
const TOO_LITTLE = 3;
const TAKEN = 4;

const daily = ofRun(
  'dailyRecharge',
  { day: 0, taken: [] as number[], units: 0 },
  {
    name: '每日累充',
    now: ({ world }) => ({ day: world.today }),
    legacyFields: (player) => ({ day: role(player).day }),
    // Looks up the gifts by the day stored in the record, not by today, because the gifts depend
    // on the server's day. With 30 units and gifts at 6, 30 and 98, those at 6 and 30 are due
    // unless their indices are in `taken`.
    unclaimed: ({ world }, { day, taken, units }) =>
      rechargeGiftsOf(serverDayOn(world, day))
        .filter(({ index, rechargeNum }) => units >= rechargeNum && !taken.includes(index))
        .map(({ rwd }) => rwd),
  },
  tell,
);

function tell(player: Player) {
  const { taken, units } = daily(player);
  player.send('28.145', { infos: taken, day: serverDay(player.world), rmb: units });
}

export const feature: Feature = {
  opensWith: FunctionID.FID_DailyRecharge,

  // Replaces the stored amount with the whole day's total instead of adding to it, so a repeated
  // call can't count a payment twice.
  paid(player) {
    daily(player).units = rechargedToday(player) / PER_UNIT;
  },

  requests: {
    '28.144': answeredBy('28.144', 'errcode', (player, { index }) => {
      const gifts = rechargeGiftsOf(serverDay(player.world));
      const gift = gifts.find((one) => one.index === index) ?? refuse(NO_GIFT);
      const { taken, units } = daily(player);
      if (units < gift.rechargeNum) refuse(TOO_LITTLE);
      // Comes after both checks and before the reward, so a repeated request ends here with TAKEN
      // and gives nothing.
      once(taken, index, TAKEN);
      reward(player, gift.rwd);
      return { index };
    }),
  },
};
