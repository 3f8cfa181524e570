/**
 * Heroes for the total of all payments: one for each of three sums, and more on the next days of
 * logging in.
 */

import { GetLB } from '#logic/tables/CmnTable';
import { getBit } from '#utils/bits';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { PER_UNIT, rechargedBy } from '../../player/recharge';

const SEASON = 1;

const DONE = 1;
const NO_REWARD = 3;
const TAKEN = 4;
const TOO_EARLY = 5;

interface Tier {
  /** Days of logging in since the sum was reached, including that day. */
  days: number;
  /** One bit for each claimed day. */
  taken: number;
}

const tiers = ofPlayer('heroRecharge', { all: {} as Record<number, Tier> }, (player) =>
  player.resend('13.43'),
);

const rows = () => GetLB('hd_bigshouchong_cp').where({ season: SEASON });
const sums = () => [...new Set(rows().map(({ yb }) => yb))];

/** Starts counting days for each sum that the player has reached. */
function begin(player: Player) {
  const { all } = tiers(player);
  for (const sum of sums()) {
    if (rechargedBy(player) >= sum * PER_UNIT) all[sum] ??= { days: 1, taken: 0 };
  }
}

export const feature: Feature = {
  atLogin: {
    '13.43': (player) => ({
      seasonid: SEASON,
      infos: sums().map((needyb) => {
        const { days = 0, taken = 0 } = tiers(player).all[needyb] ?? {};
        const realyb = Math.floor(rechargedBy(player) / PER_UNIT);
        const all = rows().filter(({ yb }) => yb === needyb);
        const bFinish = all.every(({ days: day }) => getBit(taken, day));
        return { needyb, realyb, logindays: days, bitlog: taken, bFinish };
      }),
    }),
  },

  newDay(player) {
    for (const tier of Object.values(tiers(player).all)) tier.days++;
    begin(player);
  },
  paid(player) {
    begin(player);
    player.resend('13.43');
  },

  requests: {
    '13.42'(player, { needyb, logindays: day }) {
      const row = rows().find(({ yb, days }) => yb === needyb && days === day);
      if (!row) refuse(NO_REWARD);
      const tier = tiers(player).all[needyb] ?? refuse(TOO_EARLY);
      if (getBit(tier.taken, day)) refuse(TAKEN);
      if (tier.days < day) refuse(TOO_EARLY);
      tier.taken += 2 ** day;
      reward(player, row.rwds);
      return DONE;
    },
  },
};
