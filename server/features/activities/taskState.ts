/** How far somebody is with a task, as the client reads it of events with messages of their own. */

export const taskState = (index: number, val: number, goal: number, taken: readonly number[]) => ({
  index,
  data: { val, bComp: val >= goal, bGet: taken.includes(index) },
});
