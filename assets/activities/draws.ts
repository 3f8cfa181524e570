/** The draws of the city, and gifts for divinations. */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { type Plan, worthOf } from './make';

const INSIGHT = 12;
/** What a regular player spends in a week, and the share of it that comes back. */
const WEEK = 70_000;
const SHARE = 0.1;

export default [
  {
    id: 6701,
    picture: 'event_stage.jpg',
    group: Group.AD_ActCount,
    kind: Kind.AC_Duoduo,
    name: '好戏连台',
    sign: 'draws',
    text: '一场刚散，下一场又开锣了。',
    days: [0, 21],
    rewards: [],
  },
  {
    id: 2001,
    picture: 'event_divination.jpg',
    group: Group.AD_MINGGEUP,
    kind: Kind.AC_Zhouka,
    name: '占卜好礼',
    sign: 'divination',
    text: '签筒摇三下，别摇胡子。',
    days: [14, 21],
    rewards: [0.25, 0.5, 0.75, 1, 1.5].map((part, at, parts) => ({
      param1: WEEK * part,
      rwd0: `${INSIGHT}_${Math.round(WEEK * (part - (parts[at - 1] ?? 0)) * SHARE)}`,
      desc: `花掉${WEEK * part}阅历`,
    })),
    packs: [6, 30, 68].map((units) => ({
      units,
      name: `${units}元占卜礼包`,
      goods: `${worthOf(units, { times: 2 })}|${goods(units * 40, INSIGHT)}`,
      limit: 3,
    })),
  },
] satisfies Plan[];
