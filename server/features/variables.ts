/** Numbers that the client stores on the server: what was shown, ticked or finished. */

import { listed } from '#utils/pairs';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';

/**
 * The client's variable for the last finished step of the tutorial, and its value when all are
 * finished.
 */
const TUTORIAL = 15;
export const ALL_DONE = 99999999;
/**
 * The last step of the first hour, and the variable for the last task whose tutorial has started.
 */
const FIRST_HOUR = 1001057;
const TASK = 21;

/** Far more than the client has, as anybody can send any number. */
const MAX_VARIABLES = 1000;

export const variables = ofPlayer('variables', {
  values: { [TUTORIAL]: ALL_DONE } as Record<number, number>,
});

export function skipTutorials(player: Player) {
  Object.assign(variables(player).values, { [TUTORIAL]: ALL_DONE, [TASK]: ALL_DONE });
}

/** Marks all tutorials before a task of the main quest as finished. */
export function endTutorials(player: Player, task: number) {
  Object.assign(variables(player).values, { [TUTORIAL]: FIRST_HOUR, [TASK]: task });
}

export const feature: Feature = {
  /**
   * Only new players see tutorials. By default they are finished, for players from before there
   * were any.
   */
  newPlayer(player) {
    variables(player).values = {};
  },
  newTester: skipTutorials,

  requests: {
    '2.147'(player, { key, value }) {
      const { values } = variables(player);
      if (!(key in values) && Object.keys(values).length >= MAX_VARIABLES) refuse(0);
      values[key] = value;
      player.send('2.147', { key, value });
    },
  },
  atLogin: {
    '2.148': (player) => ({
      alldata: listed(variables(player).values),
    }),
  },
};
