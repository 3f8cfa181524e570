/** The player's settings: sounds, music, what is sold by itself. */

import { type Feature, ofPlayer } from '../feature';

/** Sound effects and music are on. */
const FIRST_SETTINGS = (1 << 4) | (1 << 5);

const settings = ofPlayer('settings', {
  dwUserConfig: FIRST_SETTINGS,
  dwTalkConfig: 0,
  autosellconfig: 0,
});

export const feature: Feature = {
  atLogin: { '2.27': (player) => settings(player) },

  requests: {
    '2.27'(player, { dwUserConfig, dwTalkConfig, autosellconfig }) {
      Object.assign(settings(player), { dwUserConfig, dwTalkConfig, autosellconfig });
      player.resend('2.27');
    },
  },
};
