/** The player's settings: sounds, music, what others see of his VIP level, what is sold by itself. */

import { type Feature, ofPlayer, type Player } from '../feature';
import { dress } from './looks';

const SOUNDS = 1 << 4;
const MUSIC = 1 << 5;
const HIDES_VIP = 1 << 8;
/** Those that a client always says; of the others it says only what is to be on. */
const SAID = SOUNDS | MUSIC | HIDES_VIP;

const settings = ofPlayer('settings', {
  dwUserConfig: SOUNDS | MUSIC,
  dwTalkConfig: 0,
  autosellconfig: 0,
});

/** Whether others may not see his VIP level. */
export const hidesVip = (player: Player) => !!(settings(player).dwUserConfig & HIDES_VIP);

export const feature: Feature = {
  atLogin: { '2.27': (player) => settings(player) },

  introduces: (player) => ({ userconfig: settings(player).dwUserConfig }),

  requests: {
    /** It also says how he wants to look. */
    '2.27'(player, wanted) {
      const { dwUserConfig, dwTalkConfig, autosellconfig } = wanted;
      const own = settings(player);
      own.dwUserConfig = (own.dwUserConfig & ~SAID) | dwUserConfig;
      own.autosellconfig = autosellconfig;
      if (dwTalkConfig) own.dwTalkConfig = dwTalkConfig;
      dress(player, wanted);
      player.resend('2.27');
    },
  },
};
