/** A week in which the expedition gives better rewards, and completed stages unlock gifts. */

import { ActivityDefine, ActPanelType as Kind } from '#enmu/hddef';
import { rewardsOf } from '#logic/entity/activities';
import { Deed, timesDone } from '../../deeds';
import type { World } from '../../feature';
import { progressIn } from '../activities/progress';
import { rule } from '../activities/rules';
import { runs } from '../activities/timetable';
import { loopEvent } from '../loopEvents';

const EVENT = 9;

/**
 * Undefined when no running activity matches both types, which is why bringsMore can turn it into
 * a yes or no.
 */
const runOf = (world: World) =>
  runs(world).find(
    ({ activity }) =>
      activity.type === ActivityDefine.AD_LIMIT && activity.subType === Kind.AC_Xunlong,
  );

export const bringsMore = (world: World): boolean => !!runOf(world);

rule([Kind.AC_Xunlong], { count: (player) => timesDone(player, Deed.EXPEDITION) });

// Only the first reward entry is used. Without a run the list is empty, so first is undefined and
// is returned in place of a number. That also makes run! hold, since first can exist only with a
// run.
loopEvent(EVENT, (player) => {
  const run = runOf(player.world);
  const [first] = run ? rewardsOf(run.activity.mainID) : [];
  return first && { num: progressIn(player, run!, first).count };
});
