/** Videos that bring rewards: there are none to watch, so nobody has watched any. */

import { answeredBy, type Feature, refuse } from '../feature';

const VIEW = 0;
const NOT_OPEN = 1;
const NO_VIDEOS = 1;

export const feature: Feature = {
  atLogin: { '28.197': () => ({}) },

  requests: {
    /** A reward of the road, once more. */
    '2.120': answeredBy('2.121', 'thecode', () => refuse(NO_VIDEOS)),
    '28.195'(player, { opttype, index }) {
      if (opttype === VIEW) player.send('28.197', {});
      else player.send('28.196', { opttype, index, code: NOT_OPEN });
    },
  },
};
