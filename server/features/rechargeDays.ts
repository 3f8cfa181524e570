/**
 * Gifts for paying on several days: each of two tracks counts the days on which enough was
 * recharged. A round ends at midnight after all of its gifts were claimed. The last round is
 * followed by the first.
 */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { rechargedToday } from '../player/recharge';

const DONE = 1;
const NOTHING_DUE = 3;
const FIRST = 1;

/** `days` keeps counting until the last gift is claimed: the surplus belongs to the next round. */
const newTrack = { round: FIRST, days: 0, taken: 0, isCounted: false };

const tracks = ofPlayer(
  'rechargeDays',
  { 1: { ...newTrack }, 2: { ...newTrack } } as Record<number, typeof newTrack>,
  (player, all) => {
    const infos = Object.entries(all).map(([type, { round, days, taken }]) => ({
      ntype: Number(type),
      nround: round,
      ntimes: Math.min(days, giftsOf(Number(type), round).length),
      // One bit for each claimed day. Gifts are claimed in order.
      nawardlog: 2 ** (taken + 1) - 2,
    }));
    player.send('13.22', { infos });
  },
);

const giftsOf = (type: number, round: number) =>
  CmnTable.GetLBList('hd_jitian_cp').filter((row) => row.type === type && row.round === round);

const eachTrack = (player: Player, act: (track: typeof newTrack, type: number) => void) => {
  for (const [type, track] of Object.entries(tracks(player))) act(track, Number(type));
};

export const feature: Feature = {
  newDay(player) {
    eachTrack(player, (track, type) => {
      track.isCounted = false;
      const { length } = giftsOf(type, track.round);
      if (track.taken < length) return;
      const next = track.round + 1;
      const round = giftsOf(type, next).length ? next : FIRST;
      Object.assign(track, newTrack, { round, days: track.days - length });
    });
  },
  paid(player) {
    eachTrack(player, (track, type) => {
      const [first] = giftsOf(type, track.round);
      if (track.isCounted || rechargedToday(player) < first!.yb) return;
      track.isCounted = true;
      track.days++;
    });
  },

  requests: {
    '13.23'(player, { ntype: type }) {
      const track = tracks(player)[type] ?? refuse(NOTHING_DUE);
      if (track.taken >= track.days) refuse(NOTHING_DUE);
      track.taken++;
      const gift =
        giftsOf(type, track.round).find(({ days }) => days === track.taken) ?? refuse(NOTHING_DUE);
      reward(player, gift.rwd);
      return DONE;
    },
  },
};
