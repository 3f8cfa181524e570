/** The climb of the first days: each task that was claimed on one of them is a point for the chests of all. */

import { ActPanelType as Kind } from '#enmu/hddef';
import { type Reward, rewardsOf } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import type { Player } from '../../feature';
import { rule, termsFor } from './rules';
import { own } from './standing';

function tasksDone(player: Player, { mainID }: Reward): number {
  const done = Object.entries(own(player).parts).flatMap(([id, { had }]) => {
    const activity = GetLB('hdmain_cp_utf8').find(Number(id));
    if (activity?.hook !== mainID) return [];
    return rewardsOf(activity.mainID).filter(
      (one) => !!had[one.subID] && !termsFor(activity, one).price,
    );
  });
  return done.length;
}

rule([Kind.AC_ChaozhiLiBao], { count: tasksDone });
