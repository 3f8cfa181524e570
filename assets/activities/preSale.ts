/** The new hero can be had before all others meet him. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { type Plan, worthOf } from './make';

/** It calls him. */
const CONTRACT = 411013;

export default [
  {
    ...{ id: 3451, group: Group.AD_SOMENEWCARD, kind: Kind.NewCard_PreSell, name: '英雄预售' },
    ...{ sign: 'advance', text: '人在路上，先留个座。', picture: 'event_newHero.jpg' },
    days: [14, 21],
    rewards: [],
    packs: [
      { units: 30, name: '预售小礼包', goods: worthOf(30), limit: 1 },
      { units: 68, name: '预售大礼包', goods: worthOf(68), limit: 1 },
      { units: 128, name: '白泽预售', goods: `${CONTRACT}_1`, limit: 1 },
    ],
  },
] satisfies Plan[];
