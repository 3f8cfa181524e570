/** The trials beside a new hero, and gifts for the stages that were won in his own. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

export default [
  {
    ...{
      id: 3472,
      group: Group.AD_SOMENEWCARD,
      kind: Kind.CardSL,
      name: '英雄试炼',
      sign: 'sword',
    },
    picture: 'event_newHero.jpg',
    text: '我走前面，你跟紧点。',
    days: [0, 7],
    rewards: [
      [3, 10],
      [6, 10],
      [9, 15],
      [12, 20],
      [15, 25],
      [18, 40],
    ].map(([param1, worth]) => ({ rwd0: gift(worth!), param1: param1! })),
  },
] satisfies Plan[];
