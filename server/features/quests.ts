/** The main quest: a chain of tasks, each with a reward. */

import { GetLB } from '#logic/tables/CmnTable';
import { progressOf } from '../achievements';
import { towards } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give } from '../goods';

const FIRST = 1001;
const MAIN_QUEST = 1;
/** Value of 额外参数1 for tasks that ignore earlier progress. */
const FROM_NOW = 1;

const NO_SUCH_TASK = 1;
const NOT_DONE = 2;

export const quests = ofPlayer(
  'quests',
  {
    task: FIRST,
    progress: 0,
    /** Progress when the task was given, if earlier progress doesn't count. */
    before: 0,
  },
  (player, { task, progress }, before) => {
    const infos = rowOf(task) ? [{ tasktype: MAIN_QUEST, taskid: task, insnum: progress }] : [];
    player.send(before?.task === task ? '9.2' : '9.1', { infos });
  },
);

const rowOf = (task: number) => GetLB('renwu_cp').find(task);

/** The current task; undefined when all are done. */
export const taskOf = (player: Player) => rowOf(quests(player).task);

function updateProgress(player: Player) {
  const own = quests(player);
  const task = taskOf(player);
  if (!task) return;
  const done = progressOf(player, task.type) - own.before;
  const progress = towards(player, task.type, task.condition, done);
  own.progress = Math.max(0, Math.min(task.condition, progress));
}

/** Gives the next task. Tasks of the story count all earlier progress, later ones start at 0. */
function begin(player: Player, id: number) {
  const row = rowOf(id);
  Object.assign(quests(player), {
    task: id,
    before: row?.parm1 === FROM_NOW ? progressOf(player, row.type) : 0,
  });
  updateProgress(player);
}

export const feature: Feature = {
  login(player) {
    const own = quests(player);
    // More tasks were added since the player finished the last one.
    const next = rowOf(-own.task)?.nextTask;
    if (next) begin(player, next);
    else updateProgress(player);
  },
  served: updateProgress,

  requests: {
    '9.3': (player, { taskid }) => {
      const own = quests(player);
      const task = own.task === taskid && rowOf(taskid);
      if (!task) refuse(NO_SUCH_TASK);
      if (own.progress < task.condition) refuse(NOT_DONE);
      give(player, task.rwd);
      // The last finished task is stored as a negative id.
      begin(player, task.nextTask || -task.id);
      return { code: 0, parm1: taskid };
    },
  },
};
