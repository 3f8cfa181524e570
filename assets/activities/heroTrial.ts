/** The trials beside a new hero, and gifts for the stages that were won in his own. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan } from './make';

export default [
  {
    id: 3472,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.CardSL,
    name: '英雄试炼',
    sign: 'heroTrial',
    picture: 'event_newHero.jpg',
    text: '我走前面，你跟紧点。',
    days: [0, 7],
    rewards: [
      [6, 30],
      [12, 40],
      [18, 50],
    ].map(([param1, worth]) => ({ rwd0: gift(worth!), param1: param1!, desc: `过${param1}关` })),
  },
  {
    id: 3450,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.WJSX_NewUp,
    name: '升星预览',
    sign: 'star',
    place: 3473,
    picture: 'event_newHero.jpg',
    text: '多一颗星，多记一页。',
    days: [0, 7],
    rewards: [{ desc: '101305|101310|101315', bgRes: 'newUp5.png|newUp10.png|newUp15.png' }],
  },
] satisfies Plan[];
