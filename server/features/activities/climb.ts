/**
 * The climb of the first days: each task claimed in that time counts one point towards its chests.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import type { Activity, Reward } from '#logic/entity/activities';
import { climbDays } from '#logic/entity/climb';
import { GetLB } from '#logic/tables/CmnTable';
import type { Feature, Player } from '../../feature';
import { allRewards, bitsOf, progress } from './progress';
import { rule } from './rules';
import { runOf, runOfKind } from './timetable';

function tasksDone(player: Player, { mainID }: Reward): number {
  const { parts } = progress(player);
  const run = runOf(player.world, GetLB('hdmain_cp_utf8').getDetail(mainID)!);
  const isOver = run?.begin !== parts[mainID]?.began;
  const all = climbDays(mainID)
    .filter((day) => parts[day.mainID])
    .flatMap((day) => allRewards(player, { activity: day, day: day.stayTime }));
  return all.filter(({ terms, had, isReached }) => {
    if (terms.price) return false;
    // After the end, the gifts of completed tasks come by mail.
    return had > 0 || (isOver && !!terms.goal && isReached);
  }).length;
}

rule([Kind.AC_ChaozhiLiBao], { count: tasksDone });

/**
 * Progress by kind of task. Several days may have the same kind, and each counts from its own
 * morning: the latest count is reported, and a bit is set once all tasks with that number are
 * completed.
 */
function progressOf(player: Player, climb: Activity) {
  const tasks = climbDays(climb.mainID).flatMap((day) => {
    const run = runOf(player.world, day);
    return run ? allRewards(player, run).filter(({ terms }) => terms.deed) : [];
  });
  return [...new Set(tasks.map(({ terms }) => terms.deed!))].map((conditiontype) => {
    const same = tasks.filter(({ terms }) => terms.deed === conditiontype);
    const open = bitsOf(same.filter(({ isReached }) => !isReached));
    return { conditiontype, data: same.at(-1)!.count, subidbit: bitsOf(same) & ~open };
  });
}

export const feature: Feature = {
  requests: {
    '13.41'(player) {
      const climb = runOfKind(player.world, Kind.AC_ChaozhiLiBao);
      player.send('13.41', {
        climbingisopen: !!climb,
        climbingver: climb?.before ?? 0,
        infos: climb ? progressOf(player, climb.activity) : [],
      });
    },
  },
};
