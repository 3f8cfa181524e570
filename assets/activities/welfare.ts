/** Welfare, and what is always on. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, inTurn, type Plan } from './make';

const INGOTS = 2;

/**
 * The index from map, not the day in param1, goes to inTurn, so a new row in the middle shifts the
 * turn of those after it. In the chosen pack each entry of a pool is reckoned with the same units
 * * 20: for 30 units that is goods(600, thing), beside a fixed goods(1200, INGOTS).
 */
export default [
  {
    id: 101,
    picture: 'event_welfare.jpg',
    group: Group.AD_FULI,
    kind: Kind.ALL_ACT,
    name: '福利',
    sign: 'welfare',
    text: '坐下喝口茶，有你一份。',
    days: [0, 21],
    rewards: [1, 4, 11, 18].map((param1, at) => ({ rwd0: gift(30, inTurn(at)), param1 })),
  },
  {
    id: 201,
    picture: 'event_gifts.jpg',
    group: Group.AD_LIMIT,
    kind: Kind.ALL_ACT,
    name: '限时好礼',
    sign: 'hourglass',
    text: '每七天有一份新的。',
    days: [0, 21],
    rewards: [1, 8, 15].map((param1, at) => ({ rwd0: gift(40, inTurn(at)), param1 })),
  },
  {
    id: 202,
    picture: 'event_choice.jpg',
    group: Group.AD_LIMIT,
    kind: Kind.AC_Zixuanbox,
    name: '自选礼包',
    sign: 'packs',
    text: '挑好告诉我，写上账就不改了。',
    days: [0, 21],
    rewards: [],
    packs: [30, 68].map((units) => ({
      units,
      name: `${units}元自选礼包`,
      // What is chosen stands beside it.
      goods: goods(units * 40, INGOTS),
      limit: 2,
      pools: [
        [480011, 480002, 206193].map((thing) => goods(units * 20, thing)).join('|'),
        [207011, 207012].map((thing) => goods(units * 20, thing)).join('|'),
      ],
    })),
  },
] satisfies Plan[];
