/** Other treasures may give their levels to that of the new hero. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Plan } from './make';

export default [
  {
    id: 3441,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.AC_Zhouka,
    name: '异宝置换',
    sign: 'treasure',
    text: '力气不丢，只是搬个家。',
    days: [14, 21],
    rewards: [],
  },
] satisfies Plan[];
