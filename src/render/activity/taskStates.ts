/** Combines the tasks of a table with the player's progress from the server. */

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
