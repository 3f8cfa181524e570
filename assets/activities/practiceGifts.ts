/** For each chapter of the hero trial that is reached a gift, and a pack that can be bought. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, packOf, worthOf } from './make';

const ID = 3473;
/** What the pack of each chapter costs, in units of money. */
const UNITS = [6, 12, 30];

export default [
  {
    id: ID,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.CardSL_Gift,
    name: '修行有礼',
    sign: 'rewards',
    text: '打到哪章，礼就跟到哪章。',
    picture: 'event_newHero.jpg',
    days: [0, 7],
    rewards: UNITS.map((_, at) => ({
      param1: packOf(ID, at),
      param2: at + 1,
      rwd0: gift(30 + 10 * at),
    })),
    packs: UNITS.map((units) => ({
      units,
      name: `${units}元修行礼包`,
      goods: worthOf(units),
      limit: 1,
    })),
  },
] satisfies Plan[];
