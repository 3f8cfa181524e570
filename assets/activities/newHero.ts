/** A new hero comes to stay. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, inTurn, type Plan } from './make';

/** His treasure. From that day on others may give it their levels, see `treasureSwap.ts`. */
const TREASURE = 300632;
const SWAP_OPENS = 15;
const INGOTS = 2;

export default [
  {
    id: 3401,
    picture: 'event_newHero.jpg',
    group: Group.AD_SOMENEWCARD,
    kind: Kind.NewCard_DailyLogin,
    name: '新客登场',
    sign: 'newHero',
    text: '我记得你的名字，还有生日。',
    days: [0, 21],
    rewards: [1, 4, 8, 11, 15, 18].map((param1, i) => ({
      param1,
      rwd0:
        param1 === SWAP_OPENS ? `${goods(20, TREASURE)}|${goods(20, INGOTS)}` : gift(30, inTurn(i)),
    })),
  },
] satisfies Plan[];
