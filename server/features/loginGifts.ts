/**
 * Gifts for logging in on seven days. The next round begins the day after all free gifts were
 * claimed.
 */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import { renewPacks, sells, timesHad } from './limitedPacks';

/** Kind of these packs in `xiangoushop_cp`. */
const LOGIN_PACKS = 0;
const WEEK = 7;

const week = ofPlayer('loginGifts', { round: 1, days: 0 }, (player) => {
  player.resend('2.12');
});

const giftsOf = (round: number) =>
  CmnTable.GetLBList('sevendayprize_cp').filter((gift) => gift.round === round);

const isDue = (player: Player, id: number): boolean => {
  const { round, days } = week(player);
  return giftsOf(round).some(({ index, free }) => free === id && index <= days);
};
sells(LOGIN_PACKS, (player, { nrechargeid }) => isDue(player, nrechargeid));

export const feature: Feature = {
  atLogin: {
    '2.12': (player) => {
      const { round, days } = week(player);
      return { sevenpresentround: round, logindays: days };
    },
  },

  newDay(player) {
    const state = week(player);
    const isOver =
      state.days === WEEK && giftsOf(state.round).every(({ free }) => timesHad(player, free));
    if (!isOver) {
      state.days = Math.min(state.days + 1, WEEK);
      return;
    }
    // The last round repeats.
    const next = giftsOf(state.round + 1).length ? state.round + 1 : state.round;
    renewPacks(
      player,
      giftsOf(next).flatMap(({ free, paid }) => [free, paid]),
    );
    Object.assign(state, { round: next, days: 1 });
  },
};
