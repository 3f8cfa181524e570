/** What to do for the magpies' bridge: two tasks and a pack on each of its seven days. */

import { BridgeTask } from '#logic/entity/bridge';
import { gift, worthOf } from '../activities/make';

/** Types are those of the server's `Deed`. */
type Task = [type: number, goal: number, words: string];

const days: Task[][] = [
  [
    [70, 5, '挑战关卡5次'],
    [8, 5, '赠送友情点5次'],
  ],
  [
    [18, 3, '挑战竞技场3次'],
    [5, 3, '召唤英雄3次'],
  ],
  [
    [10, 4, '挑战副本4次'],
    [4, 1, '快速战斗1次'],
  ],
  [
    [36, 3, '挑战首领3次'],
    [3, 3, '挂机收获3次'],
  ],
  [
    [18, 5, '挑战竞技场5次'],
    [69, 10, '培养伙伴10次'],
  ],
  [
    [70, 8, '挑战关卡8次'],
    [12, 15, '占卜15次'],
  ],
  [
    [10, 3, '挑战副本3次'],
    [36, 4, '挑战首领4次'],
  ],
];
/** What the pack of each day costs, in units of money. */
const UNITS = [6, 6, 12, 12, 30, 30, 68];
const packOf = (day: number) => 34320 + day;

export const sold = UNITS.map((units, at) => ({ id: packOf(at + 1), units, note: '鹊桥礼包' }));

const all = days.flatMap((tasks, at) => [
  ...tasks.map(([type, goal, words]) => ({
    天数: at + 1,
    任务类型: type,
    充值id: 0,
    关键值: goal,
    任务奖励: gift(30),
    任务描述: words,
  })),
  {
    天数: at + 1,
    任务类型: BridgeTask.pack,
    充值id: packOf(at + 1),
    关键值: 1,
    任务奖励: worthOf(UNITS[at]!),
    任务描述: '礼包',
  },
]);

export default all.map((task, at) => ({ 索引: at + 1, 序号: at + 1, ...task }));
