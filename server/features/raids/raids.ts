/** Raids: four pieces make a cube, and whoever misses one takes it from those who have it. */

import { FunctionID } from '#enmu/FunctionID';
import type { pbRTQueryOpt } from '#netData';
import { answeredBy, byKind, type Feature, type Handler, type Player } from '../../feature';
import { buyStamina, finishTask, keepTruce, merge, pieces, stamina, tasks } from './pieces';
import { find, reportsOf, robAll, robOnce, visitSomebody } from './robberies';

/** What "31.42" asks for. */
const Asks = {
  find: 0,
  rob: 1,
  robAll: 2,
  reports: 3,
  truce: 4,
  merge: 5,
  stamina: 6,
  task: 7,
} as const;

/** Each request comes back with its result, beside what it brings. */
const asked = (
  carryOut: (player: Player, query: pbRTQueryOpt) => void,
): Handler<pbRTQueryOpt, '31.42'> =>
  answeredBy(
    '31.42',
    (errorcode, { opttype }) => ({ opttype, errorcode }),
    (player, query) => {
      carryOut(player, query);
      const { opttype, param1, param2 } = query;
      return { opttype, param1, param2 };
    },
  );

export const feature: Feature = {
  opensWith: FunctionID.FID_Grab2,
  keeps: pieces,
  newDay(player) {
    stamina(player).renew();
    Object.assign(tasks(player), { reached: {}, done: [] });
  },
  tick(world) {
    // Whatever has come back by now is told.
    for (const player of world.inTurn) stamina(player);
  },
  lives: visitSomebody,

  requests: {
    '31.42': byKind('opttype', {
      [Asks.find]: asked(find),
      [Asks.rob]: asked(robOnce),
      [Asks.robAll]: asked(robAll),
      [Asks.reports]: asked((player) =>
        player.send('31.44', { playeronlyid: player.id, loginfos: reportsOf(player) }),
      ),
      [Asks.truce]: asked(keepTruce),
      [Asks.merge]: asked(merge),
      [Asks.stamina]: asked(buyStamina),
      [Asks.task]: asked(finishTask),
    }),
  },
};
