/** Videos that bring rewards: there are none to watch, so nobody has watched any. */

import type { Feature } from '../feature';

const VIEW = 0;
const NOT_OPEN = 1;

export const feature: Feature = {
  atLogin: { '28.197': () => ({}) },

  requests: {
    '28.195'(player, { opttype, index }) {
      if (opttype === VIEW) player.send('28.197', {});
      else player.send('28.196', { opttype, index, code: NOT_OPEN });
      return undefined;
    },
  },
};
