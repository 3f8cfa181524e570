/** Passes that belong to a group of activities. Their rewards are points, for ingots. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Plan } from './make';

/**
 * Goes into param3 as the currency, while param1 beside it holds the amount to pay.
 */
const INGOTS = 2;
const PRICE = 50;
/**
 * PRICE is both the amount given and the amount asked, so one ingot buys one point: points(37)
 * gives rwd0 `37_50` with param1 50.
 */
const points = (resource: number) => [
  { rwd0: `${resource}_${PRICE}`, param1: PRICE, param3: INGOTS, limitCnt: 0, desc: '买点数' },
];

export default [
  {
    id: 58,
    group: Group.AD_LIMITZL,
    kind: Kind.AC_Guajishop,
    name: '限时战令',
    sign: 'timedPass',
    text: '趁火旺，一口气做完。',
    days: [0, 21],
    rewards: points(37),
  },
  {
    id: 4001,
    group: Group.AD_CHOOSEZL,
    kind: Kind.AC_Guajishop,
    name: '自选战令',
    sign: 'chosenPass',
    text: '挑好告诉我，写上账就不改了。',
    days: [0, 21],
    rewards: points(41),
  },
] satisfies Plan[];
