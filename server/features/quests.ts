/** The main quest: one task after the other, each with its reward. */

import { GetLB } from '#logic/tables/CmnTable';
import { progressOf } from '../achievements';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give } from '../goods';

const FIRST = 1001;
const MAIN_QUEST = 1;

const NO_SUCH_TASK = 1;
const NOT_DONE = 2;

export const quests = ofPlayer(
  'quests',
  { task: FIRST, progress: 0 },
  (player, { task, progress }, before) => {
    const infos = rowOf(task) ? [{ tasktype: MAIN_QUEST, taskid: task, insnum: progress }] : [];
    player.send(before?.task === task ? '9.2' : '9.1', { infos });
  },
);

const rowOf = (task: number) => GetLB('renwu_cp').find(task);

/** The task that he has now; nothing when all are done. */
export const taskOf = (player: Player) => rowOf(quests(player).task);

function follow(player: Player) {
  const own = quests(player);
  const task = taskOf(player);
  if (task) own.progress = Math.min(task.condition, progressOf(player, task.type));
}

export const feature: Feature = {
  login(player) {
    const own = quests(player);
    // Some were added since he finished the last one.
    const next = rowOf(-own.task)?.nextTask;
    if (next) own.task = next;
    follow(player);
  },
  served: follow,

  requests: {
    '9.3': (player, { taskid }) => {
      const own = quests(player);
      const task = own.task === taskid && rowOf(taskid);
      if (!task) refuse(NO_SUCH_TASK);
      if (own.progress < task.condition) refuse(NOT_DONE);
      // The last one is remembered as less than nothing.
      own.task = task.nextTask || -task.id;
      give(player, task.rwd);
      follow(player);
      return { code: 0, parm1: taskid };
    },
  },
};
