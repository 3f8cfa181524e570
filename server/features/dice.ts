/**
 * The dice board: a throw lands on as many fields as the die shows dots, and the player receives
 * all their prizes.
 */

import { randomInt } from 'node:crypto';
import { ActPanelType as Kind } from '#enmu/hddef';
import { rewardsOf } from '#logic/entity/activities';
import { diceTasks } from '#logic/entity/activityTerms';
import { diceBoardOf } from '#logic/entity/boards';
import type { pbShakeLog } from '#netData';
import { Deed, did, timesDone } from '../deeds';
import { type Feature, type Player, refuse } from '../feature';
import { countOf, give, itemsIn, take } from '../goods';
import { tells } from '../news';
import { rechargedBy } from '../player/recharge';
import { ofRun } from '../player/runs';
import { progressIn } from './activities/progress';
import { rule } from './activities/rules';
import { during, runOfKind } from './activities/timetable';
import { drawPlaces } from './luckBoard';

const DIE = 430008;
const FACES = 6;
const MAX_LOG_ENTRIES = 30;

const CLOSED = 1;
const NO_DICE = 4;

export const dice = ofRun(
  'dice',
  {
    /** Start of the run to which everything but `missed` and `dots` belongs. */
    began: 0,
    /** Total recharges at the start of the run, and the amount since. */
    paidBefore: 0,
    paid: 0,
    /** Dice received for recharges. */
    bought: 0,
    throws: 0,
    /** Throws since the last grand prize, over all events. */
    missed: 0,
    log: [] as pbShakeLog[],
    /** Total over all events. */
    dots: 0,
  },
  {
    now: during(Kind.Shake),
    begins: (player, { missed, dots }) => ({ missed, dots, paidBefore: rechargedBy(player) }),
  },
  (player, { paid, bought, throws }) =>
    player.send('28.149', { rechargeyb: paid, rechargedicegot: bought, totaldicecount: throws }),
);

const running = ({ world }: Player) => runOfKind(world, Kind.Shake);

/** Gives a die for each full amount recharged. */
function giveDice(player: Player) {
  const run = running(player);
  if (!run) return;
  const own = dice(player);
  own.paid = rechargedBy(player) - own.paidBefore;
  const each = Number(rewardsOf(run.activity.mainID)[0]!.param4Desc);
  const due = Math.floor(own.paid / each) - own.bought;
  if (due <= 0) return;
  own.bought += due;
  give(player, [[DIE, due]]);
}

rule([Kind.Shake], { waits: (player) => countOf(player, DIE) > 0 });
rule([Kind.Shake_Points], { count: (player) => dice(player).dots });
rule(diceTasks, { count: (player, { param1 }) => timesDone(player, param1) });

/** Progress of the tasks that bring dice. */
function tasks(player: Player) {
  const all = diceTasks.flatMap((kind) => runOfKind(player.world, kind) ?? []);
  return {
    taskinfos: all.flatMap((run) =>
      rewardsOf(run.activity.mainID).map((task) => ({
        hdsubid: task.id,
        taskval: progressIn(player, run, task).count,
      })),
    ),
  };
}

export const feature: Feature = {
  ...tells({ '28.150': tasks }),
  changed(player, names) {
    if (names.includes('recharge')) giveDice(player);
  },

  requests: {
    '28.148'(player) {
      const run = running(player) ?? refuse(CLOSED);
      take(player, [[DIE, 1]], NO_DICE);
      const own = dice(player);
      const board = diceBoardOf(run.activity.mainID);
      const dots = 1 + randomInt(FACES);
      const reached = drawPlaces(own, board.cells.length, dots);
      const items = itemsIn(reached.map((at) => board.prize(at)));
      give(
        player,
        reached.map((at) => board.prize(at)),
      );
      own.throws++;
      did(player, Deed.DICE);
      own.dots += dots;
      const lines = items.map(({ itemid, itemcount: itemnum }) => ({
        logtime: player.world.now,
        itemid,
        itemnum,
      }));
      own.log = [...lines, ...own.log].slice(0, MAX_LOG_ENTRIES);
      return { code: 0, parm1: dots, items, erritems: reached.map((at) => board.placeOf(at)) };
    },
    '28.151'(player) {
      player.send('28.151', { loginfos: dice(player).log });
    },
  },
};
