/**
 * The magpie bridge, an event of seven days. Each day unlocks tasks, which count from then on.
 * Finished tasks and purchases open the event's chests.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { BridgeTask } from '#logic/entity/bridge';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { Deed, timesDone, towards } from '../deeds';
import { type Feature, once, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { refund } from '../player/recharge';
import { ofRun } from '../player/runs';
import { rule } from './activities/rules';
import { during, runOfKind } from './activities/timetable';

type Task = Row<'qirirenwu_cp'>;

const ResultCode = { done: 0, closed: 1, notYet: 2, taken: 3, noTask: 5 } as const;

const bridge = ofRun(
  'bridge',
  {
    /** Start of the run that this belongs to. */
    began: 0,
    /** Totals at the start of each task's day, by task. */
    since: {} as Record<number, number>,
    /** Tasks whose reward was given, packs included. */
    taken: [] as number[],
  },
  {
    name: '鹊桥相会',
    now: during(Kind.Panel_Qixi),
    unclaimed: (player, { taken }) =>
      finishedTasks(player)
        .filter(({ xuhao }) => !taken.includes(xuhao))
        .map(({ Rwd }) => Rwd),
  },
);

const tasks = () => CmnTable.GetLBList('qirirenwu_cp');
const runNow = ({ world }: Player) => runOfKind(world, Kind.Panel_Qixi);
const deedOf = ({ TaskType: type }: Task) =>
  type === BridgeTask.ingots ? Deed.INGOTS_SPENT : type;
const done = (player: Player, task: Task) => timesDone(player, deedOf(task));

/**
 * Stores the totals from which new tasks count. Only after an update that makes a task count
 * something else can less be done than that: then it counts from now on.
 */
function startTasks(player: Player) {
  const run = runNow(player);
  if (!run) return;
  const state = bridge(player);
  for (const task of tasks()) {
    if (task.Day > run.day) continue;
    const total = done(player, task);
    state.since[task.xuhao] = Math.min(total, state.since[task.xuhao] ?? total);
  }
}

/**
 * After an update a task may have another goal: a reward that was taken for one that isn't reached
 * was another's.
 */
function correctTasks(player: Player) {
  startTasks(player);
  const finished = finishedTasks(player).map(({ xuhao }) => xuhao);
  const state = bridge(player);
  state.taken = state.taken.filter((one) => finished.includes(one));
}

/** Progress of a task since its day began. */
function progress(player: Player, task: Task): number {
  const { since, taken } = bridge(player);
  if (task.TaskType === BridgeTask.pack) return Number(taken.includes(task.xuhao));
  const before = since[task.xuhao];
  // Tasks of later days haven't begun.
  if (before === undefined) return 0;
  return towards(player, deedOf(task), task.Nparm, done(player, task) - before);
}
const isDone = (player: Player, task: Task) => progress(player, task) >= task.Nparm;

const finishedTasks = (player: Player) => tasks().filter((task) => isDone(player, task));

const bitsOf = (numbers: readonly number[]) => numbers.reduce((bits, one) => bits + 2 ** one, 0);

function state(player: Player) {
  const finished = finishedTasks(player).map(({ xuhao }) => xuhao);
  const { since, taken } = bridge(player);
  return {
    totalfinishnum: finished.length,
    taskfinishbit: bitsOf(finished),
    tasktakebit: bitsOf(taken),
    taskvalue: tasks()
      .filter(({ xuhao }) => since[xuhao] !== undefined)
      .map((task) => ({
        itemid: task.xuhao,
        itemcount: Math.min(task.Nparm, progress(player, task)),
      })),
    day: runNow(player)?.day ?? 0,
  };
}

rule([Kind.Panel_Qixi], {
  count: (player) => finishedTasks(player).length,
  hasMore: (player) =>
    finishedTasks(player).some(
      ({ TaskType, xuhao }) =>
        TaskType !== BridgeTask.pack && !bridge(player).taken.includes(xuhao),
    ),
});

export const feature: Feature = {
  login: correctTasks,
  newDay: startTasks,
  served: startTasks,

  /** Paid packs are delivered even after the event. */
  paid(player, goods) {
    const task = tasks().find(({ RechargeID }) => RechargeID === goods);
    if (!task) return;
    const { taken } = bridge(player);
    if (taken.includes(task.xuhao)) {
      refund(player, goods);
      return;
    }
    if (runNow(player)) taken.push(task.xuhao);
    reward(player, task.Rwd);
  },

  requests: {
    '28.192'(player) {
      player.send('28.192', state(player));
    },
    '28.193': (player, { index }) => {
      if (!runNow(player)) refuse(ResultCode.closed);
      const task = tasks().find(({ xuhao }) => xuhao === index) ?? refuse(ResultCode.noTask);
      if (task.TaskType === BridgeTask.pack || !isDone(player, task)) refuse(ResultCode.notYet);
      once(bridge(player).taken, index, ResultCode.taken);
      reward(player, task.Rwd);
      return ResultCode.done;
    },
  },
};
