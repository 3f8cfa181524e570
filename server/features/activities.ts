/** The activities of a season. None has come yet. */

import type { Feature } from '../feature';

export const feature: Feature = {
  requests: {
    /** Which of an activity's parts run. */
    '28.11'(player, { mainid }) {
      player.send('28.20', { mainid, infos: [], servertime: player.world.now });
    },
  },
};
