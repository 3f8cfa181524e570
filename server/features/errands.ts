/** Errands for a host: daily tasks give medals, and medals unlock gifts. */

import { ActPanelType as Kind } from '#enmu/hddef';
import { rewardsOf } from '#logic/entity/activities';
import { timesDone } from '../deeds';
import { type Feature, ofPlayer, type Player } from '../feature';
import { countOf } from '../goods';
import { progressIn } from './activities/progress';
import { rule } from './activities/rules';
import { runOfKind } from './activities/timetable';

/**
 * Item id under which countOf finds the medals; the second rule uses it both for the count and as
 * its token.
 */
const MEDALS = 51;

// An errand's progress is the number of times the player has done the deed in its param3.
rule([Kind.KSLZHU], { count: (player, { param3 }) => timesDone(player, param3) });
rule([Kind.KSLFU], { count: (player) => countOf(player, MEDALS), tokens: [MEDALS] });

const errands = ofPlayer('errands', { done: {} as Record<number, number> }, (player, { done }) => {
  // Object keys are strings, so the ids become numbers again for the message.
  const taskinfos = Object.entries(done).map(([errand, times]) => ({
    hdsubid: Number(errand),
    taskval: times,
  }));
  player.send('28.54', { taskinfos });
});

/**
 * Rebuilds the record from the running event instead of adding to it, so repeated calls do no
 * harm.
 */
function count(player: Player) {
  const run = runOfKind(player.world, Kind.KSLZHU);
  const all = run ? rewardsOf(run.activity.mainID) : [];
  // Without a running event the list is empty: the callback that asserts run isn't called, and the
  // record becomes empty.
  errands(player).done = Object.fromEntries(
    all.map((errand) => [errand.subID, progressIn(player, run!, errand).count]),
  );
}

export const feature: Feature = { login: count, newDay: count, served: count };
