/** Raids: four pieces make a cube, and players take missing ones from others. */

import { FunctionID } from '#enmu/FunctionID';
import { RaidAsk } from '#logic/entity/raids';
import type { pbRTQueryOpt } from '#netData';
import { answeredBy, byKind, type Feature, type Handler, type Player } from '../../feature';
import { buyStamina, finishTask, keepTruce, merge, pieces, stamina, tasks } from './pieces';
import { find, reportsOf, robAll, robOnce, robPlayer } from './robberies';

/** Answers each request with its result code, after what the action itself sends. */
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
    // Sends the stamina that has recovered since.
    for (const player of world.inTurn) stamina(player);
  },
  lives: robPlayer,

  requests: {
    '31.42': byKind('opttype', {
      [RaidAsk.find]: asked(find),
      [RaidAsk.rob]: asked(robOnce),
      [RaidAsk.robAll]: asked(robAll),
      [RaidAsk.reports]: asked((player) =>
        player.send('31.44', { playeronlyid: player.id, loginfos: reportsOf(player) }),
      ),
      [RaidAsk.truce]: asked(keepTruce),
      [RaidAsk.merge]: asked(merge),
      [RaidAsk.stamina]: asked(buyStamina),
      [RaidAsk.task]: asked(finishTask),
    }),
  },
};
