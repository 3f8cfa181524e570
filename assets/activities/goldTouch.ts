/** For a week the gold touch works more often, and what brings copper brings gifts besides. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

/** What is counted, as `server/deeds.ts` numbers it, and how often within the week. */
const tasks = [
  { deed: 4, name: '快速战斗', goal: 7 },
  { deed: 18, name: '挑战竞技场', goal: 25 },
  { deed: 45, name: '完成悬赏', goal: 15 },
];

export default [
  {
    id: 205,
    group: Group.AD_LIMIT,
    kind: Kind.AC_DianJin,
    name: '点金加时',
    sign: 'goldTouch',
    text: '石头也加班，每天能多点几次。',
    days: [14, 21],
    rewards: tasks.map(({ deed, name, goal }) => ({
      param1: goal,
      param2: deed,
      desc: `${name}${goal}次`,
      rwd0: gift(30),
    })),
  },
] satisfies Plan[];
