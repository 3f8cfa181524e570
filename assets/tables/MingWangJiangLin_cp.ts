/** Three small tasks, and what comes when all of them are done. */

import { goods } from '#balance';
import { gift } from '../activities/make';

/** What is counted: `server/features/gathering.ts` knows these. */
const [LEVEL, DAYS, SIGNS, TASKS] = [1, 2, 3, 4];
const FRIEND = 207011;

const tasks = [
  { 任务类型: LEVEL, 参数: 40, 奖励: gift(30) },
  { 任务类型: DAYS, 参数: 5, 奖励: gift(30) },
  { 任务类型: SIGNS, 参数: 3, 奖励: gift(30) },
  { 任务类型: TASKS, 参数: 3, 奖励: `${gift(30)}|${goods(50, FRIEND)}` },
];

export default tasks.map((task, at) => ({ 索引: at + 1, ...task }));
