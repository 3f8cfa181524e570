/** For a week, heroes may become heroes of yin or yang. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Plan } from './make';

export default [
  {
    id: 204,
    group: Group.AD_LIMIT,
    kind: Kind.YinYang,
    name: '阴阳置换',
    sign: 'yinYang',
    text: '昼夜换班，我来点名。',
    days: [14, 21],
    rewards: [],
  },
] satisfies Plan[];
