/**
 * Races for a place: one a week in the player's own city, with gifts, goals and a bargain of its
 * own.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Sign } from '../art/signs';
import { type Plan, type RewardPlan, worthOf } from './make';

const INGOTS = 2;
const BOOKS = 480011;
const ESSENCE = 480002;

/**
 * The last place of each band, what it brings in m, and what it asks for, as a share of a regular
 * player's week.
 */
const bands = [
  [1, 300, 1.5],
  [2, 200, 1.3],
  [3, 150, 1.2],
  [10, 100, 0.5],
  [50, 50, 0.1],
] as const;
/**
 * The first three have a third of it only if they have done so much more; who has the second place
 * has enough for the third.
 */
const MORE = [2.4, 1.8, 1.3];

/** Goals as shares of a regular player's week, and what they bring in m. */
const goals = [
  [0.1, 30],
  [0.5, 40],
  [1, 50],
] as const;
const FREE = 30;
const BARGAIN = { units: 30, days: 5, each: 6 };

interface Race {
  id: number;
  /** Of its ranking. */
  board: number;
  name: string;
  sign: Sign;
  /** What its banner says. */
  line: string;
  /** What brings a point, and how often a regular player does it in a week. */
  does: string;
  week: number;
  days: Plan['days'];
  picture: string;
  /** From which level on players can do it, where that is later than the races. */
  level?: number;
  /** Lies in the free pack in place of the usual goods. */
  free?: string;
}
const lock = ({ level }: Race) => level && { 前端用开启等级: level };

const half = (m: number, thing: number) => `${goods(m / 2, thing)}|${goods(m / 2, INGOTS)}`;
const share = (week: number, part: number) => Math.max(1, Math.round(week * part));

export const prizes = (week: number) =>
  bands.map(([last, m, needs], at) => {
    const more = MORE[at];
    return {
      last,
      needs: share(week, needs),
      rwds: half(more ? (m * 2) / 3 : m, BOOKS),
      ...(more && { goal: share(week, more), more: goods(m / 3, ESSENCE) }),
    };
  });

/** What belongs to a race: gifts, a bargain for its days, and goals. */
function sides(race: Race): Plan[] {
  const { id, name, does, week, days, free = half(FREE, BOOKS) } = race;
  const all = {
    group: Group.AD_JJCRANK,
    text: name,
    days,
    more: { 主标签: id, '排行榜结算类型|RankkprizeType': -1, ...lock(race) },
  };
  return [
    {
      ...all,
      id: id * 10 + 1,
      kind: Kind.RACE_Gift,
      name: '礼包',
      sign: 'packs',
      rewards: [
        { rwd0: free, desc: '0' },
        {
          rwd0: goods(60, BOOKS),
          desc: '0',
          limitCnt: 3,
          param1: INGOTS,
          param2: Number(goods(36, INGOTS).split('_')[1]),
        },
      ],
      packs: [6, 30, 68].map((units) => ({
        units,
        name: `${units}元礼包`,
        goods: worthOf(units),
        limit: 3,
      })),
    },
    {
      ...all,
      id: id * 10 + 2,
      kind: Kind.RACE_TeHui,
      name: '特惠',
      sign: 'bargain',
      rewards: Array.from({ length: BARGAIN.days }, () => ({
        rwd0: worthOf(BARGAIN.each),
        type: 94,
      })),
      packs: [{ units: BARGAIN.units, name: '每日特惠', goods: '', limit: 1 }],
    },
    {
      ...all,
      id: id * 10 + 3,
      kind: Kind.RACE_Target,
      name: '目标',
      sign: 'target',
      rewards: goals.map(([part, m]) => {
        const param2 = share(week, part);
        return { rwd0: half(m, ESSENCE), param2, desc: `${does}${param2}次` };
      }),
    },
  ];
}

const rules = (does: string, goals: string) =>
  `活动期间，每【${does}1次】得1分，分高的在前。${goals}/n结束前1小时停榜，名次不再变。/n前3名没达标，就按达标的名次领奖。/n排名奖励随信寄出。`;
const GOALS = '/n达到目标就领奖，不看名次。';

/** Nobody divines before, or gets what ornaments need. */
const FATES = 28;
const ORNAMENTS = 39;

/**
 * Hardly anybody wishes, as a lotus costs as much as a day brings. One is free, so that all take
 * part, and a few more are enough to be among the first.
 */
const wishes = { does: '许愿', week: 6, free: '207013_1' };

/**
 * Regular players have used up their emerald sand before the race: the free pack is enough for the
 * first goal.
 */
const ornaments = { does: '洗练或鉴定', week: 20, free: '430033_10', level: ORNAMENTS };

const here: Race[] = [
  {
    id: 404,
    board: 32,
    name: '召唤冲榜',
    sign: 'summon',
    days: [0, 7],
    line: '叫得最多的人，灯最亮',
    does: '召唤',
    week: 56,
    picture: 'race_summons.png',
  },
  {
    id: 406,
    board: 33,
    name: '命格冲榜',
    sign: 'fate',
    days: [7, 14],
    line: '命好不好，比过才知道',
    does: '占卜',
    week: 120,
    picture: 'race_fates.png',
    level: FATES,
  },
  {
    id: 410,
    board: 35,
    name: '许愿冲榜',
    sign: 'wish',
    days: [14, 21],
    line: '池里的愿望，都数过了',
    ...wishes,
    picture: 'race_wishes.png',
  },
];

/** Between the players of all cities; what their places bring stands in `kuafuhuodongprize_cp`. */
export const across: Race[] = [
  {
    id: 461,
    board: 27,
    name: '许愿冲榜',
    sign: 'wish',
    days: [0, 7],
    line: '池里的愿望，都数过了',
    ...wishes,
    picture: 'race_wishes.png',
  },
  {
    id: 462,
    board: 57,
    name: '召唤冲榜',
    sign: 'summon',
    days: [7, 14],
    line: '叫得最多的人，灯最亮',
    does: '召唤',
    week: 56,
    picture: 'race_summons.png',
  },
  {
    id: 463,
    board: 47,
    name: '饰品冲榜',
    sign: 'ornament',
    days: [14, 21],
    line: '越洗越亮，越亮越靠前',
    ...ornaments,
    picture: 'race_ornaments.png',
  },
];

/** Two more have windows of their own, with packs in place of all else. */
export const jewels = [
  {
    id: 2601,
    board: 26,
    name: '珠宝榜',
    sign: 'jewels',
    days: [7, 14],
    week: 60,
    does: '洗练或鉴定',
    line: '哪颗最亮？你再看看我。',
    picture: 'event_jewels.jpg',
    group: Group.AD_ZHUBAORANK,
    level: ORNAMENTS,
  },
  {
    id: 32001,
    board: 25,
    name: '珠宝大师',
    sign: 'jewelMaster',
    days: [14, 21],
    week: 120,
    does: '占卜',
    line: '海里的珠子，都叫我叔叔。',
    picture: 'event_pearls.jpg',
    group: Group.AD_ZBRANK,
    level: FATES,
  },
] satisfies (Race & { group: number })[];

const common = ({ id, days, name, sign, picture, line, does }: Race, goals = GOALS) => ({
  id,
  group: Group.AD_JJCRANK,
  days,
  name,
  sign,
  picture,
  text: `${line}/n${rules(does, goals)}`,
});

export default [
  ...here.flatMap((race): Plan[] => [
    {
      ...common(race),
      kind: Kind.LIMIT_RANK,
      rewards: prizes(race.week).map(
        ({ last, needs, rwds, goal, more }): RewardPlan => ({
          param2: last,
          param4: needs,
          rwd0: rwds,
          ...(more && { param4Desc: goal, rwd1: more }),
        }),
      ),
      more: { '排行榜结算类型|RankkprizeType': race.board, ...lock(race) },
    },
    ...sides(race),
  ]),
  ...jewels.map(
    (race): Plan => ({
      ...common(race, ''),
      group: race.group,
      kind: Kind.AC_Zhouka,
      rewards: [],
      packs: [6, 30, 68, 128].map((units) => ({
        units,
        name: `${units}元礼包`,
        goods: worthOf(units, { kinds: 1 }),
        limit: 3,
      })),
      more: { 跨服排行类型: race.board, 排行类型: race.board, '版本号|verNo': 1, ...lock(race) },
    }),
  ),
  ...across.flatMap((race): Plan[] => [
    {
      ...common(race),
      kind: Kind.kfxsph_lieming,
      rewards: [],
      more: { 跨服排行类型: race.board, 排行类型: race.board, '版本号|verNo': 1, ...lock(race) },
    },
    ...sides(race),
  ]),
];
