/** Signing in: on each day of the month on which a player comes he may take its gift; twice more for two payments that day. */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB } from '#logic/tables/CmnTable';
import { monthOf } from '../calendar';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, refuse } from '../feature';
import { give } from '../goods';

const DONE = 1;
const NOT_YET = 3;
const TAKEN = 4;
const NO_GIFT = 5;

const PAYMENTS = 2;

const signIn = ofPlayer(
  'signIn',
  {
    month: '',
    /** On how many days of it he has come. */
    days: 0,
    /** How often he has paid on each, and how often he has taken its gift. */
    paid: {} as Record<number, number>,
    taken: {} as Record<number, number>,
  },
  (player, { days, paid, taken }) => {
    player.send('13.19', {
      monthlogindays: days,
      signinprizelog: daysWith(taken, 1),
      signinrechargelog: daysWith(paid, 1),
      signinrechargeprizelog: daysWith(taken, 2),
      signinrechargelogMore: daysWith(paid, 2),
      signinrechargeprizelogMore: daysWith(taken, 3),
    });
  },
);

/** A bit for each day that has so many. */
const daysWith = (times: Record<number, number>, least: number): number =>
  Object.entries(times).reduce((mask, [day, count]) => mask + (count >= least ? 2 ** +day : 0), 0);

export const feature: Feature = {
  opensWith: FunctionID.FID_Qiandao,

  newDay(player) {
    const state = signIn(player);
    const month = monthOf(player.world.today);
    if (state.month !== month) Object.assign(state, { month, days: 0, paid: {}, taken: {} });
    state.days++;
  },
  paid(player) {
    const { days, paid } = signIn(player);
    paid[days] = Math.min((paid[days] ?? 0) + 1, PAYMENTS);
  },

  requests: {
    '13.18'(player, { days: day }) {
      const gift = GetLB('qiandaojiangli_cp').find(day) ?? refuse(NO_GIFT);
      const { days, paid, taken } = signIn(player);
      if (day > days) refuse(NOT_YET);
      const times = taken[day] ?? 0;
      if (times > (paid[day] ?? 0)) refuse(TAKEN);
      taken[day] = times + 1;
      did(player, Deed.SIGN_IN);
      give(player, gift.rwd1);
      return DONE;
    },
  },
};
