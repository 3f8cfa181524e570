/**
 * The king of gongs and his eggs: a boss to challenge, eggs to smash, and the ranking of those who
 * smash most.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gongKing } from '../tables/fightfuben_cp/gongKing';
import { ingots, type Plan, worthOf } from './make';

const INGOTS = 2;
const HAMMER = 430041;
const CHALLENGE = 430042;

/** The last place of each band, and what it brings in m. Whoever has smashed an egg has a place. */
export const places = [
  [1, 300],
  [2, 200],
  [3, 150],
  [10, 100],
  [50, 50],
].map(([last = 0, m = 0]) => ({ last, rwds: `${goods(m / 2, INGOTS)}|${goods(m / 2, 480011)}` }));

const own = { days: [14, 21] as Plan['days'], text: '' };
const ranking = { ...own, sign: 'rank' as const, name: '彩蛋榜' };

/** One for each strength of the king. The server shows a player the one who fits. */
const challenges = gongKing.instances.map(
  (_, at): Plan => ({
    ...own,
    id: 3201 + at,
    group: Group.AD_SLTZ,
    kind: Kind.GONG_KING,
    name: '首领挑战',
    sign: 'challenge',
    rewards: [{ param3: at + 1 }],
  }),
);

export default [
  ...challenges,
  {
    ...own,
    id: 3301,
    group: Group.AD_XYZD,
    kind: Kind.EGGS,
    name: '砸彩蛋',
    sign: 'egg',
    rewards: [{ param1: INGOTS, param2: ingots(60), param3: 1, limitCnt: 20, rwd0: `${HAMMER}_1` }],
    packs: [6, 30, 68, 128].map((units) => ({
      units,
      name: `${units}元礼包`,
      goods: `${goods(units * 40, HAMMER)}|${goods(units * 10, CHALLENGE)}|${worthOf(units, { times: 1.5, kinds: 1 })}`,
      limit: 3,
    })),
  },
  // In a server's first weeks one's own city races, later on all cities do.
  {
    ...ranking,
    id: 6401,
    group: Group.AD_ZDPH1,
    kind: Kind.LIMIT_RANK,
    rewards: places.map(({ last, rwds }) => ({ param2: last, param4: 0, rwd0: rwds })),
    more: { '排行榜结算类型|RankkprizeType': 59 },
  },
  {
    ...ranking,
    id: 3501,
    group: Group.AD_ZDPH,
    kind: Kind.kfxsph_lieming,
    rewards: [],
    more: { 跨服排行类型: 58, 排行类型: 58, '版本号|verNo': 1 },
  },
] satisfies Plan[];
