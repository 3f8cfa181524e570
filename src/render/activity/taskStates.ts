/** The tasks of a table and how the player stands with each, where the server tells them by their numbers. */

import type { pbIndexedTask } from '#netData';

export interface TaskState<Task> {
  tpl: Task;
  /** How far he is. */
  val: number;
  canget: boolean;
  hasget: boolean;
}

/** What the server leaves out isn't done. */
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
