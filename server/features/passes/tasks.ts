/** Daily and weekly tasks that bring points for some passes. */

import { isDeepStrictEqual } from 'node:util';
import { FunctionID } from '#enmu/FunctionID';
import { heroPasses, Pass } from '#enmu/Pass';
import { type PassTask, tasksOf } from '#logic/entity/passTerms';
import { weekdayOf, weekOf } from '../../calendar';
import { timesDone, towards } from '../../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { give } from '../../goods';
import { roundOf } from './kinds';
import { passes } from './passes';

const ResultCode = { noTask: 2, taken: 3, notDone: 4, done: 5 } as const;
const WITH_TASKS = [Pass.LIMITED, Pass.CHOICE, ...heroPasses];

const start = {
  /** The day on which progress was last counted, 0 if it wasn't counted since midnight. */
  day: 0,
  weekday: 0,
  week: 0,
  taken: { day: [] as number[], week: [] as number[] },
  /** Progress of each task, by running pass. */
  progress: {} as Record<number, Record<number, number>>,
};

/**
 * The state is sent at first and then only when its visible part changes. A new `day` or `week`
 * alone sends nothing.
 */
const tasks = ofPlayer('passTasks', start, (player, now, before) => {
  if (!before || !isDeepStrictEqual(shown(now), shown(before))) player.send('13.63', shown(now));
});

function shown({ weekday, taken, progress }: typeof start) {
  const all = [...taken.day, ...taken.week];
  const tasks = Object.values(progress).flatMap((counts) =>
    Object.entries(counts).map(([id, done]) => ({
      val1: Number(id),
      val2: done,
      val3: Number(all.includes(Number(id))),
    })),
  );
  return { day: weekday, tasks };
}

const running = (player: Player) => WITH_TASKS.filter((pass) => passes(player).all[pass]);

/**
 * Rebuilds the progress from scratch, so passes that have ended drop out. Setting `day` tells
 * `claimAll` that there is something to give at midnight.
 */
function count(player: Player) {
  const own = tasks(player);
  own.day = player.world.today;
  own.progress = Object.fromEntries(
    running(player).map((pass) => [
      pass,
      Object.fromEntries(tasksOf(pass, own.weekday).map((task) => [task.id, done(player, task)])),
    ]),
  );
}
/**
 * Capped at the goal, so a task is complete exactly when the result equals it.
 */
const done = (player: Player, { deed, span, goal }: PassTask) =>
  Math.min(goal, towards(player, deed, goal, timesDone(player, deed, span)));

/**
 * Gives the points of completed tasks that weren't claimed, within the round in which they were
 * completed.
 */
function claimAll(player: Player) {
  // `week` and `weekday` still belong to the day that is ending. This must therefore run before
  // `beginDay` overwrites them.
  const { day, week, weekday, taken } = tasks(player);
  // Nothing was counted since the last midnight, when everything was given.
  if (!day) return;
  const isNewWeek = week !== weekOf(player.world.today);
  for (const pass of running(player)) {
    // The schedule already shows the next round, or none, while the player's state still holds the
    // old one. This works only until that state is replaced.
    const isOver = roundOf(player.world, pass)?.began !== passes(player).all[pass]!.began;
    for (const task of tasksOf(pass, weekday)) {
      const { id, goal, span, points } = task;
      const isDone = done(player, task) === goal && !taken[span].includes(id);
      // A weekly task completed in the middle of the week stays open for the player to claim,
      // unless its round ends with this day.
      if (!isDone || (span === 'week' && !isNewWeek && !isOver)) continue;
      taken[span].push(id);
      give(player, points);
    }
  }
}

function beginDay(player: Player) {
  const own = tasks(player);
  const { today } = player.world;
  own.day = 0;
  own.weekday = weekdayOf(today);
  own.taken.day = [];
  // The weekly list is cleared only when the week changes, so the old `week` must be compared
  // before the next line replaces it.
  if (own.week !== weekOf(today)) own.taken.week = [];
  own.week = weekOf(today);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_ZhanLing,
  dayEnds: claimAll,
  newDay: beginDay,
  login: count,
  served: count,

  requests: {
    '13.64': answeredBy('13.64', 'nRet', (player, { index }) => {
      const { weekday, taken } = tasks(player);
      const all = running(player).flatMap((pass) => tasksOf(pass, weekday));
      const task = all.find(({ id }) => id === index) ?? refuse(ResultCode.noTask);
      if (taken[task.span].includes(index)) refuse(ResultCode.taken);
      // Progress is computed anew from the deeds, so a claim doesn't depend on when `count` last
      // ran.
      if (done(player, task) < task.goal) refuse(ResultCode.notDone);
      taken[task.span].push(index);
      give(player, task.points);
      return { index, nRet: ResultCode.done };
    }),
  },
};
