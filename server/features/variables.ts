/** Numbers that the client keeps on the server: what was shown, ticked or finished. */

import { listed } from '#utils/pairs';
import { type Feature, ofPlayer } from '../feature';

/** The client's variable for the last finished step of the tutorial, and the value with which all are done. */
const TUTORIAL = 15;
const ALL_DONE = 99999999;

const variables = ofPlayer('variables', {
  values: { [TUTORIAL]: ALL_DONE } as Record<number, number>,
});

export const feature: Feature = {
  /** All others have played before there was a tutorial, or test something else. */
  newPlayer(player) {
    variables(player).values = {};
  },

  requests: {
    '2.147'(player, { key, value }) {
      variables(player).values[key] = value;
      player.send('2.147', { key, value });
    },
  },
  atLogin: {
    '2.148': (player) => ({
      alldata: listed(variables(player).values),
    }),
  },
};
