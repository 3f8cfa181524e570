/**
 * The climb of the first days: each task claimed in that time counts one point towards its chests.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { type Reward, rewardsOf } from '#logic/entity/activities';
import { climbTasks } from '#logic/entity/climb';
import { GetLB } from '#logic/tables/CmnTable';
import type { Feature, Player } from '../../feature';
import { tells } from '../../news';
import { rule, termsFor } from './rules';
import { own, standingOf } from './standing';
import { runOf, runOfKind } from './timetable';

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

/** Progress of a task since its day began; 0 for tasks of later days. */
function progressOf(player: Player, task: Reward) {
  const run = runOf(player.world, GetLB('hdmain_cp_utf8').getDetail(task.mainID)!);
  const { count, had } = run ? standingOf(player, run, task) : { count: 0, had: 0 };
  return { conditiontype: task.param2, data: count, subidbit: had && 1 << (task.subID - 1) };
}

const telling = tells({
  '13.41'(player) {
    const climb = runOfKind(player.world, Kind.AC_ChaozhiLiBao);
    if (!climb) return { climbingisopen: false };
    return {
      climbingisopen: true,
      climbingver: climb.before,
      infos: climbTasks(climb.activity.mainID).map((task) => progressOf(player, task)),
    };
  },
});

export const feature: Feature = {
  ...telling,
  requests: {
    '13.41'(player) {
      player.resend('13.41');
    },
  },
};
