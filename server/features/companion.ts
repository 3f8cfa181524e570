/** State of the player's beasts and visiting ladies, which "2.135" sends together. */

import { giftAttrs } from '#logic/entity/maids';
import type { pbSyncCyberGirlFriend } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';

const FRIENDS = 3;

const nothing: pbSyncCyberGirlFriend = {
  level: 0,
  grade: 0,
  lastcmtime: 0,
  cmendtime: 0,
  daybuytime: 0,
  touchtime: Array(FRIENDS).fill(0),
  donatelvl: 0,
  donateexp: 0,
  lastdonatetime: 0,
  bpassfight: false,
};

export const companion = ofPlayer('companion', nothing, (player, now) => {
  player.send('2.135', now);
});

/** Frees the ladies. From then on the beasts accompany the player. */
export function unlockBeasts(player: Player) {
  Object.assign(companion(player), { bpassfight: true, level: 1, grade: 1, donatelvl: 1 });
}

export const feature: Feature = {
  grown(player, { selgm: form = 0 }) {
    const { level, grade, donatelvl } = companion(player);
    return { beast: { form, level, grade }, gains: giftAttrs(donatelvl) };
  },
  introduces: (player) => ({ girlfriend: companion(player) }),
};
