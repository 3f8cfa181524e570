/** Small gifts for time spent online, counted from midnight over all sessions. */

import { GetLB } from '#logic/tables/CmnTable';
import { MINUTE } from '#utils/seconds';
import { type Feature, ofPlayer, once, type Player, refuse, type World } from '../feature';
import { reward } from '../goods';

const STAGE = 1;
const WRONG = 1;
const TAKEN = 2;
const TOO_EARLY = 3;
/** The client counts by itself, and may be this many seconds ahead. */
const GRACE_SECONDS = 2;

/** Seconds online today until `noted`. Stored separately, because it changes all the time. */
const time = ofPlayer('timeHere', { seconds: 0, noted: 0 });
const taken = ofPlayer('timeGifts', { all: [] as number[] }, tell);

function tell(player: Player) {
  const awardgot = taken(player).all;
  player.send('28.44', { onlinesec: secondsOf(player), period: STAGE, awardgot });
}
function secondsOf(player: Player): number {
  const { seconds, noted } = time(player);
  return seconds + (noted ? Math.max(0, player.world.now - noted) : 0);
}

/**
 * When the time was last stored: every minute, so that players lose less than one when they leave.
 */
const counted = new WeakMap<World, number>();

export const feature: Feature = {
  login(player) {
    time(player).noted = player.world.now;
  },
  newDay(player) {
    Object.assign(time(player), { seconds: 0, noted: player.world.now });
    taken(player).all = [];
    tell(player);
  },
  tick(world) {
    if (world.now - (counted.get(world) ?? 0) < MINUTE) return;
    counted.set(world, world.now);
    for (const player of world.online) {
      Object.assign(time(player), { seconds: secondsOf(player), noted: world.now });
    }
  },

  requests: {
    '28.45'(player, { prizeindex }) {
      const gift = GetLB('zaixian_cp').find(prizeindex) ?? refuse(WRONG);
      if (secondsOf(player) + GRACE_SECONDS < gift.time) refuse(TOO_EARLY);
      once(taken(player).all, prizeindex, TAKEN);
      reward(player, gift.rwd);
      return 0;
    },
  },
};
