/** Combines tasks and gifts of an event with the player's progress from its own messages. */

import type { RewardState } from '#logic/entity/activities';
import type { pbIndexedTask } from '#netData';

export interface TaskState<Task> {
  tpl: Task;
  /** Progress towards the goal. */
  val: number;
  canget: boolean;
  hasget: boolean;
}

/** Tasks missing from the server's list have no progress. */
export function taskStates<Task>(
  tasks: readonly Task[],
  numberOf: (task: Task) => number,
  told: readonly pbIndexedTask[],
): TaskState<Task>[] {
  return tasks.map((tpl) => {
    const state = told.find(({ index }) => index === numberOf(tpl))?.data;
    return { tpl, val: state?.val ?? 0, canget: !!state?.bComp, hasget: !!state?.bGet };
  });
}

export const isReady = ({ canget, hasget }: TaskState<unknown>) => canget && !hasget;

/** The gifts of an event that reports the player's points itself. */
export const reachedBy = (gifts: readonly RewardState[], points: number): RewardState[] =>
  gifts.map((gift) => ({
    ...gift,
    count: points,
    canGet: !gift.hasGet && points >= gift.tpl.param1,
  }));
