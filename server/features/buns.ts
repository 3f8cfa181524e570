/** The bun shop: at several times of the day, players can collect free buns. */

import { FunctionID } from '#enmu/FunctionID';
import { bunsOf } from '#logic/entity/buns';
import { beginOf } from '../calendar';
import { type Feature, ofPlayer, once, refuse } from '../feature';
import { reward } from '../goods';
import { serverDay } from '../player/role';

const DONE = 0;
/**
 * Also the answer for an unknown time and for one that is over.
 */
const NOT_YET = 1;
const TAKEN = 3;

const buns = ofPlayer('buns', { taken: [] as number[] }, (player, { taken }) => {
  player.send('28.153', { gotaward: taken });
});

export const feature: Feature = {
  opensWith: FunctionID.FID_BaoZiPu,

  newDay(player) {
    buns(player).taken = [];
  },

  requests: {
    '28.152'(player, { awardbegintime }) {
      const { world } = player;
      const today = bunsOf(serverDay(world), beginOf(world.today));
      // The client names a bun by its exact time of beginning; the saved list holds its row index
      // instead.
      const bun = today.find(({ begins }) => begins === awardbegintime) ?? refuse(NOT_YET);
      // `begins` is included, `ends` is not.
      if (world.now < bun.begins || world.now >= bun.ends) refuse(NOT_YET);
      // Marked before the reward, so a second request is refused with `TAKEN`.
      once(buns(player).taken, bun.row.index, TAKEN);
      reward(player, bun.row.rwd);
      return DONE;
    },
  },
};
