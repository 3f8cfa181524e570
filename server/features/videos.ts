/** Rewards for watching videos. There are none to watch, but a privilege gives their rewards. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { hasPrivilege } from '../player/privileges';

const VIEW = 0;
const NOT_OPEN = 1;
const NO_VIDEOS = 1;
/** Row in `tequanshop_cp` of the privilege that replaces videos. */
const NO_VIDEOS_PRIVILEGE = 8;

/** Whether the player gets the rewards without watching. */
export const getsVideoRewards = (player: Player): boolean =>
  hasPrivilege(player, NO_VIDEOS_PRIVILEGE);

const watched = ofPlayer('videos', { hunts: 0 }, tell);

function tell(player: Player) {
  player.send('28.197', { nHangUpCount: watched(player).hunts });
}

/** Counts a second share of the hunt. Returns false if the player can't have one. */
export function secondShare(player: Player): boolean {
  const own = watched(player);
  const most = GlobalID.getVal(GameValue.huntVideosADay);
  if (!getsVideoRewards(player) || own.hunts >= most) return false;
  own.hunts++;
  return true;
}

export const feature: Feature = {
  newDay(player) {
    watched(player).hunts = 0;
  },

  requests: {
    /** Requests a reward of the road for a second time. */
    '2.120': answeredBy('2.121', 'thecode', () => refuse(NO_VIDEOS)),
    '28.195'(player, { opttype, index }) {
      if (opttype === VIEW) tell(player);
      else player.send('28.196', { opttype, index, code: NOT_OPEN });
    },
  },
};
