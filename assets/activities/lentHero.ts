/** The new hero helps for some days, and brings a ticket along: a week later he can be summoned. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Plan } from './make';

const HERO = 101308;
const TICKET = 207015;
const DAYS = 3;

export default [
  {
    id: 3431,
    group: Group.AD_SOMENEWCARD,
    kind: Kind.FreeCard,
    name: '免费试用',
    sign: 'guest',
    text: '我来帮忙，饭我自己带。',
    picture: 'newHero_summon.jpg',
    days: [7, 14],
    rewards: [{ desc: `${HERO}|${TICKET}`, param1: DAYS, rwd0: `${TICKET}_1` }],
  },
] satisfies Plan[];
