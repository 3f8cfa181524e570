/** Progress of a task, in the format of events that have their own messages. */

export const taskState = (index: number, val: number, goal: number, taken: readonly number[]) => ({
  index,
  data: { val, bComp: val >= goal, bGet: taken.includes(index) },
});
