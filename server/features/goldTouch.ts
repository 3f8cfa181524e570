/** The gold touch: for ingots the player gets the copper of some idle time at once, a few times a day. */

import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, refuse } from '../feature';
import { give, take } from '../goods';

/** How a touch ends. */
const DONE = 1;
const NONE_LEFT = 2;
const TOO_EXPENSIVE = 3;

const COPPER = 1;
/** What an idle second is worth. */
const PER_SECOND = 10;

/** How often he has used each kind today. */
const touches = ofPlayer(
  'goldTouch',
  { used: {} as Record<number, number> },
  (player, { used }) => {
    const data = Object.entries(used).map(([type, times]) => ({ type: Number(type), times }));
    player.send('28.42', { data, timesec: player.world.now });
  },
);

export const feature: Feature = {
  newDay(player) {
    touches(player).used = {};
  },

  requests: {
    '28.41'(player, { index }) {
      const touch = GetLB('hd_dianjin_cp').getDetail(index) ?? refuse(0);
      const { used } = touches(player);
      const times = (used[touch.type] ?? 0) + 1;
      if (times > touch.buy) refuse(NONE_LEFT);
      take(player, touch.cost, TOO_EXPENSIVE);
      give(player, [[COPPER, touch.times * PER_SECOND]]);
      used[touch.type] = times;
      return DONE;
    },
  },
};
