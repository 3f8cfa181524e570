/** The player's settings: sounds, music, whether others see the VIP level, and automatic sales. */

import { type Feature, ofPlayer, type Player } from '../feature';
import { vipLevel } from '../player/recharge';
import { dress } from './looks';

const SOUNDS = 1 << 4;
const MUSIC = 1 << 5;
const HIDES_VIP = 1 << 8;
/** Flags that the client always sends. It sends the others only to turn them on. */
const ALWAYS_SENT = SOUNDS | MUSIC | HIDES_VIP;

const settings = ofPlayer('settings', {
  dwUserConfig: SOUNDS | MUSIC,
  dwTalkConfig: 0,
  autosellconfig: 0,
});

/** The VIP level as others see it: 0 if the player hides it. */
export const shownVipLevel = (player: Player): number =>
  settings(player).dwUserConfig & HIDES_VIP ? 0 : vipLevel(player);

export const feature: Feature = {
  atLogin: { '2.27': (player) => settings(player) },

  introduces: (player) => ({ userconfig: settings(player).dwUserConfig }),

  requests: {
    /** The request also contains the player's looks. */
    '2.27'(player, wanted) {
      const { dwUserConfig, dwTalkConfig, autosellconfig } = wanted;
      const own = settings(player);
      own.dwUserConfig = (own.dwUserConfig & ~ALWAYS_SENT) | dwUserConfig;
      own.autosellconfig = autosellconfig;
      if (dwTalkConfig) own.dwTalkConfig = dwTalkConfig;
      dress(player, wanted);
      player.resend('2.27');
    },
  },
};
