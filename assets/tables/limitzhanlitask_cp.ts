/**
 * What brings points for the limited pass, and for the one whose grand prize the player chooses:
 * the first asks for fights, the second for growth. The same tasks come again each day and each
 * week.
 */

/**
 * What is counted (`server/deeds.ts`), how often, where it is done (`GameAction`), and what it is
 * called.
 */
type Task = [deed: number, times: number, action: number, name: string];

const LIMITED = { group: 8, points: 37 };
const CHOICE = { group: 40, points: 41 };
const DAILY = { span: 1, points: 20 };
const WEEKLY = { span: 2, points: 40 };

const rows = (pass: typeof LIMITED, span: typeof DAILY, tasks: Task[]) =>
  tasks.map(([deed, times, action, name], at) => ({
    序号: pass.group * 100 + span.span * 20 + at + 1,
    活动mainid: pass.group,
    任务分类: span.span,
    任务轮数: 1,
    任务子id: at + 1,
    积分奖励: `${pass.points}_${span.points}`,
    任务名称: name,
    任务说明: name,
    关键值: times,
    跳转行为: action,
    枚举值: deed,
  }));

export default [
  ...rows(LIMITED, DAILY, [
    [1, 1, 0, '登录游戏'],
    [18, 5, 6, '挑战竞技场5次'],
    [10, 3, 8, '完成日常副本3次'],
    [70, 5, 2, '挑战5次关卡'],
    [36, 3, 147, '讨伐首领3次'],
    [42, 150, 118, '花费150元宝'],
  ]),
  ...rows(LIMITED, WEEKLY, [
    [1, 5, 0, '登录5天'],
    [18, 25, 6, '挑战竞技场25次'],
    [10, 15, 8, '完成日常副本15次'],
    [70, 30, 2, '挑战30次关卡'],
    [4, 10, 3, '快速战斗10次'],
  ]),
  ...rows(CHOICE, DAILY, [
    [1, 1, 0, '登录游戏'],
    [69, 10, 303, '培养伙伴10次'],
    [12, 10, 28, '占卜10次'],
    [5, 3, 4, '召唤3次英雄'],
    [3, 2, 2, '领取2次挂机奖励'],
    [44, 1, 189, '点石成金1次'],
  ]),
  ...rows(CHOICE, WEEKLY, [
    [1, 5, 0, '登录5天'],
    [69, 60, 303, '培养伙伴60次'],
    [12, 60, 28, '占卜60次'],
    [5, 20, 4, '召唤20次英雄'],
    [42, 800, 118, '花费800元宝'],
  ]),
];
