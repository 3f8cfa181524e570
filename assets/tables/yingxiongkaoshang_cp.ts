/**
 * What brings points for the passes of heroes: other tasks on each day of the week, and some for
 * all of it.
 */

import { heroPasses } from '#enmu/Pass';

/**
 * What is counted (`server/deeds.ts`), how often, where it is done (`GameAction`), and what it is
 * called.
 */
type Task = [deed: number, times: number, action: number, name: string];

/** Resources of their points, in the order of the passes. */
const POINTS = [34, 35, 59, 60];
const DAILY = { kind: 1, points: 30 };
const WEEKLY = { kind: 2, points: 40 };

/** Four of these a day; the next day begins one further on. */
const DAYS: Task[] = [
  [5, 2, 4, '召唤2次英雄'],
  [70, 5, 2, '挑战5次关卡'],
  [69, 10, 303, '培养伙伴10次'],
  [18, 5, 6, '挑战竞技场5次'],
  [4, 2, 3, '快速战斗2次'],
  [10, 3, 8, '完成日常副本3次'],
  [12, 8, 28, '占卜8次'],
];
const WEEK: Task[] = [
  [1, 5, 0, '登录5天'],
  [5, 15, 4, '召唤15次英雄'],
  [70, 30, 2, '挑战30次关卡'],
  [69, 50, 303, '培养伙伴50次'],
  [27, 8, 7, '登上试炼塔8层'],
];
const A_DAY = 4;

export default heroPasses.flatMap((pass, which) => {
  const row = (span: typeof DAILY, day: number, task: Task, at: number) => {
    const [deed, times, action, name] = task;
    return {
      index: 10_000 * (which + 1) + day * 100 + at + 1,
      taskType: span.kind,
      type: pass,
      order: at + 1,
      day,
      enumVal: deed,
      rwd: `${POINTS[which]}_${span.points}`,
      desc: name,
      name,
      con: times,
      gameactionId: action,
    };
  };
  const tasksOn = (day: number) =>
    Array.from({ length: A_DAY }, (_, at) => DAYS[(day + at) % DAYS.length]!);
  return [
    ...DAYS.flatMap((_, at) => tasksOn(at).map((task, i) => row(DAILY, at + 1, task, i))),
    ...WEEK.map((task, i) => row(WEEKLY, 0, task, i)),
  ];
});
