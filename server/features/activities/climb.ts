/** The climb of the first days: each task that was claimed on one of them is a point for the chests of all. */

import { ActPanelType as Kind } from '#enmu/hddef';
import { type Reward, rewardsOf } from '#logic/entity/activities';
import type { Player } from '../../feature';
import { rule, termsFor } from './rules';
import { own } from './standing';
import { runs } from './timetable';

function tasksDone(player: Player, { mainID }: Reward): number {
  const { parts } = own(player);
  const done = runs(player.world).flatMap(({ activity, begin }) => {
    const part = parts[activity.mainID];
    if (activity.hook !== mainID || part?.began !== begin) return [];
    const isTask = (one: Reward) => !!part.had[one.subID] && !termsFor(activity, one).price;
    return rewardsOf(activity.mainID).filter(isTask);
  });
  return done.length;
}

rule([Kind.AC_ChaozhiLiBao], { count: tasksDone });
