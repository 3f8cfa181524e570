/**
 * Signing in: for each day of the month on which players log in, they can claim a gift, and claim
 * it twice more if they pay that day.
 */

import { FunctionID } from '#enmu/FunctionID';
import { signInGifts } from '#logic/entity/signIn';
import { multiplied } from '#utils/pairs';
import { monthOf } from '../calendar';
import { Deed, did } from '../deeds';
import { type Feature, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { serverDay } from '../player/role';
import { ofRun } from '../player/runs';

const DONE = 1;
const NOT_YET = 3;
const TAKEN = 4;
const NO_GIFT = 5;

/** How often more the gift can be claimed on days with a payment. */
const EXTRA = 2;

const signIn = ofRun(
  'signIn',
  {
    month: '',
    /** Number of days with a login. */
    days: 0,
    /** Days with a payment, and how often each day's gift was claimed. */
    paid: {} as Record<number, number>,
    taken: {} as Record<number, number>,
  },
  {
    name: '本月签到',
    now: ({ world }) => ({ month: monthOf(world.today) }),
    // Free gifts expire, but not those that were unlocked by a payment.
    unclaimed: (player, { paid, taken }) =>
      Object.keys(paid).map((day) =>
        multiplied(
          giftOf(player, Number(day)) ?? '',
          EXTRA - Math.max(0, (taken[Number(day)] ?? 0) - 1),
        ),
      ),
  },
  (player, { days, paid, taken }) => {
    player.send('13.19', {
      monthlogindays: days,
      signinprizelog: daysWith(taken, 1),
      signinrechargelog: daysWith(paid, 1),
      signinrechargeprizelog: daysWith(taken, 2),
      signinrechargelogMore: daysWith(paid, 1),
      signinrechargeprizelogMore: daysWith(taken, 3),
    });
  },
);

const giftOf = ({ world }: Player, day: number) =>
  signInGifts(serverDay(world)).find(({ index }) => index === day)?.rwd1;

/** Bits of the days with at least this count. */
const daysWith = (times: Record<number, number>, least: number): number =>
  Object.entries(times).reduce((mask, [day, count]) => mask + (count >= least ? 2 ** +day : 0), 0);

export const feature: Feature = {
  opensWith: FunctionID.FID_Qiandao,

  newDay(player) {
    signIn(player).days++;
  },
  paid(player) {
    const { days, paid } = signIn(player);
    paid[days] = 1;
  },

  requests: {
    '13.18'(player, { days: day }) {
      const gift = giftOf(player, day) ?? refuse(NO_GIFT);
      const { days, paid, taken } = signIn(player);
      if (day > days) refuse(NOT_YET);
      const times = taken[day] ?? 0;
      if (times > (paid[day] ? EXTRA : 0)) refuse(TAKEN);
      taken[day] = times + 1;
      did(player, Deed.SIGN_IN);
      reward(player, gift);
      return DONE;
    },
  },
};
