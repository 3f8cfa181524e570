/**
 * Messages that the client waits for at login and that no feature sends yet: they say what a player has before he has
 * done anything. Whoever builds the feature takes its line from here.
 */

import type { Feature } from '../feature';

export const feature: Feature = {
  atLogin: {
    // Campaign
    '7.16': ({ world }) => ({ curroundindex: 1, starttick: world.now }),
    // Skins
    '2.62': () => ({}),
  },

  requests: {
    // Heroes in crystals
    '3.110'(player) {
      player.send('3.110');
      return undefined;
    },
  },
};
