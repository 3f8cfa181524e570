/**
 * Makes the rows of an activity from one plan: its own, those of its rewards, and those of the
 * packs that it sells. Every other file of this folder exports a list of plans;
 * `src/render/activity/README.md` has an example.
 */

import { goods, worth } from '#balance';
import { ActivityDefine as Group } from '#enmu/hddef';
import type { Sign } from '../art/signs';

export interface Plan {
  /** Any free number; most begin with that of their group. The build says when one is taken. */
  id: number;
  /** Of `ActivityDefine`: in whose window it lies. */
  group: number;
  /** Of `ActPanelType`: which page shows it, and which rule of the server it follows. */
  kind: number;
  /** What its tab says, with its sign. */
  name: string;
  sign: Sign;
  /** One or two lines below its name. */
  text: string;
  /**
   * Its first day and the one after its last, counted from the server's first midnight; all of it
   * comes again every three weeks. Some begin amid a week, so that those days have something new,
   * too.
   */
  days: [first: number, end: number];
  /** A picture of `ui/bgs/`, if not that of all events. */
  picture?: string;
  /** Its place among the tabs. */
  place?: number;
  /** Each day begins anew. */
  isDaily?: boolean;
  rewards: RewardPlan[];
  packs?: PackPlan[];
  /** When it comes again: other packs than the first time. */
  packsAgain?: PackPlan[];
  /** In place of them: other packs for each day. */
  packsByDay?: PackPlan[][];
  /** Columns of `hdmain_cp_utf8` that few need. */
  more?: Record<string, string | number>;
}

/** Columns of `huodongzi_cp`. What comes free and once needs only `rwd0`. */
export interface RewardPlan {
  /** "2_100|207012_1", as `goods` writes it. */
  rwd0?: string;
  desc?: string;
  limitCnt?: number;
  param1?: number;
  param2?: number;
  param3?: number;
  /** Of `GameAction`: where the player does what it asks for. */
  bgRes?: number | string;
  /** In races: the least score of a place, what the first three need for more, and that. */
  param4?: number;
  /** For events with summons: their kinds, "48|49". */
  param4Desc?: number | string;
  rwd1?: string;
  type?: number;
  /** For what comes with a purchase: so many units of money. */
  units?: number;
}

export interface PackPlan {
  units: number;
  name: string;
  goods: string;
  /** How often it can be bought, each day or in all. */
  limit: number;
  isDaily?: boolean;
  /** On a flag at its corner. */
  tag?: string;
  /** Of each of these the player chooses one: up to three texts like "480011_10|206193_3". */
  pools?: string[];
}

/**
 * From which level of the player on the window of a group is there: after the first evening there
 * is something new each day, and not all at once.
 */
const OPENS: Record<number, number> = {
  [Group.AD_JJCRANK]: 24,
  [Group.AD_LegendSummon]: 24,
  [Group.AD_SOMENEWCARD]: 25,
  [Group.AD_Hades]: 26,
  [Group.AD_Shake]: 27,
  [Group.AD_SLTZ]: 27,
  [Group.AD_XYZD]: 27,
  [Group.AD_ZDPH]: 27,
  [Group.AD_ZDPH1]: 27,
  [Group.AD_MINGYUNBAOZANG]: 28,
  [Group.AD_MINGGEUP]: 28,
  [Group.AD_ZIXUANFANPAI]: 29,
  [Group.AD_LIMIT]: 30,
  [Group.AD_ZHUBAORANK]: 32,
  [Group.AD_ZBRANK]: 33,
};

/** Numbers of goods for money. */
const GOODS = 1_000_000;

const rechargeRow = (id: number, units: number, activity: Plan) => ({
  '编号|id': id,
  名称: `${units}元`,
  '需要金额|needMoney': units,
  获得元宝: 0,
  首充赠送元宝: 0,
  对应活动id: activity.id,
  备注: activity.name,
  付费类型: 1,
  渠道类型: 1,
  可彩钻购买: 1,
});

/** Replaces things by as much of others. */
const replacing = (others: Record<number, number>) => (things: string) =>
  things.replace(/\b(\d+)_(\d+)/g, (same, thing, count) =>
    others[thing] ? goods(count * worth(Number(thing)), others[thing]) : same,
  );

/**
 * The same for those who have just come: realms open at the end of the first week, so what raises
 * them gives way to what raises heroes from the first day on.
 */
export const forNewcomers = replacing({ 480002: 480021 });
const NEWCOMERS_DAYS = 7;

/**
 * The same after a hundred days: skills, grades, realms and equipment are done by then, while
 * remoulding, inscriptions, treasures and ornaments go on.
 */
export const forVeterans = replacing({
  480011: 480035,
  480021: 480033,
  480002: 480031,
  430032: 430033,
});
/** Added to the number of a pack: the one that takes its place then. */
const LATER = 5_000_000;

/** Options are chosen by their places. */
const poolCell = (pool = '') =>
  pool
    .split('|')
    .map((option, at) => (option ? `${option}_${at + 1}` : 0))
    .join('|');

/** The number of the goods in an activity's packs, the first one being 0. */
export const packOf = (id: number, at: number) => GOODS + id * 100 + 50 + at;

export function rowsOf(plan: Plan) {
  const { id, rewards, days, more } = plan;
  const { packsAgain = [] } = plan;
  const fitting = days[1] <= NEWCOMERS_DAYS ? forNewcomers : (things: string) => things;
  const later = (things: string) => forVeterans(fitting(things));
  const shelves = plan.packsByDay ?? (plan.packs ? [plan.packs] : []);
  const packs = [...shelves.flat(), ...packsAgain];
  const packId = (at: number) => packOf(id, at);
  const idsOf = (shelf: PackPlan[], added = 0) =>
    shelf.map((pack) => packId(packs.indexOf(pack)) + added).join('|');
  const goodsOfDay = (at: number) => GOODS + id * 100 + at;
  // The packs of a page stand in the row behind its last reward, those of each day in one of their
  // own.
  const packRows = shelves.map((shelf) => ({
    desc: idsOf(shelf),
    ...(!!packsAgain.length && { bgRes: idsOf(packsAgain) }),
    laterGoods: idsOf(packsAgain.length ? packsAgain : shelf, LATER),
  }));
  return {
    hdmain_cp_utf8: [
      {
        '主条目|mainId': id,
        '活动类型|ntype': plan.group,
        nActivityType: plan.kind,
        活动名称: plan.name,
        '活动内容描述|text1': plan.text,
        '页签资源|strBtnPath': plan.sign,
        '排序条目|sortId': plan.place ?? id,
        '开始时间|beginTime': 0,
        '距离开始时间间隔|distanceTime': days[0],
        '持续天数|dureTime': days[1] - days[0],
        '资源图片|strTitlePath': plan.picture,
        前端用开启等级: OPENS[plan.group] ?? 0,
        '重置配置|ResetConfiguration': Number(!!plan.isDaily),
        ...more,
      },
    ],
    huodongzi_cp: [...rewards, ...packRows].map(({ units, rwd0, rwd1, ...row }: RewardPlan, i) => ({
      id: id * 100 + i + 1,
      mainID: id,
      subID: i + 1,
      limitCnt: 1,
      laterGoods: rwd0 && later(rwd0).replaceAll('_', ':'),
      laterExtra: rwd1 && later(rwd1).replaceAll('_', ':'),
      ...row,
      ...(units && { param2: goodsOfDay(i + 1) }),
      // This table alone has a colon between a thing and its number.
      rwd0: rwd0 && fitting(rwd0).replaceAll('_', ':'),
      rwd1: rwd1 && fitting(rwd1).replaceAll('_', ':'),
    })),
    rmbgifts_cp: packs.flatMap(({ pools = [], ...pack }, at) =>
      [
        { added: 0, fits: fitting },
        { added: LATER, fits: later },
      ].map(({ added, fits }) => ({
        充值编号: packId(at) + added,
        可购买次数: pack.limit,
        活动主id: id,
        奖励道具: fits(pack.goods),
        礼包名称: pack.name,
        每日重置: Number(!!pack.isDaily),
        标签名称: pack.tag ?? 0,
        选择道具奖池1: fits(poolCell(pools[0])),
        选择道具奖池2: fits(poolCell(pools[1])),
        选择道具奖池3: fits(poolCell(pools[2])),
      })),
    ),
    recharge_cp: [
      ...rewards.flatMap(({ units }, at) =>
        units ? rechargeRow(goodsOfDay(at + 1), units, plan) : [],
      ),
      ...packs.flatMap(({ units }, at) =>
        [0, LATER].map((added) => rechargeRow(packId(at) + added, units, plan)),
      ),
    ],
  };
}

// ---- what rewards hold --------------------------------------------------------------------------

const INGOTS = 2;
const PREMIUM = 207012;
const FRIEND = 207011;
/** What everybody is short of. */
const SHORT = [480011, 480002, 206193];
/** Minutes of hunting that a unit of money is worth. */
const UNIT = 20;

interface Worth {
  /** How many times its price a pack is worth. */
  times?: number;
  /**
   * How many kinds of what is short it holds, or which: four things fit into a row, but some rows
   * have room for three only.
   */
  kinds?: number | readonly number[];
  /** What a small pack holds of it, which has room for one kind only. */
  small?: number;
}

/** What a pack of so many units holds: a third ingots, a third summons, a third what is short. */
export function worthOf(
  units: number,
  { times = 4, kinds = 2, small = SHORT[0]! }: Worth = {},
): string {
  const third = (units * UNIT * times) / 3;
  const short = typeof kinds === 'number' ? SHORT.slice(0, kinds) : kinds;
  const things = third > 600 ? short : [small];
  return [
    goods(third, INGOTS),
    goods(third, third < 400 ? FRIEND : PREMIUM),
    ...things.map((thing) => goods(third / things.length, thing)),
  ].join('|');
}

/** What so many m cost in ingots. */
export const ingots = (m: number) => Math.round(m / worth(INGOTS));

/** In small gifts, which have no room for what is dearer. */
const SMALL = [480002, 480035];

/** The least that a gift is worth in m: a red dot calls for each of them. */
const LEAST = 30;

/** A gift of so many m: half of it ingots. */
export function gift(m: number, thing = SHORT[0]!): string {
  if (m < LEAST) throw new Error(`a gift of ${m} m isn't worth a tap`);
  const fitting = [thing, ...SMALL].find((id) => worth(id) <= m / 2) ?? SMALL.at(-1)!;
  return `${goods(m / 2, INGOTS)}|${goods(m / 2, fitting)}`;
}

/**
 * What goes with the ingots where a page lists a gift for each of several days: no two rows are
 * alike.
 */
const IN_TURN = [480002, 430032, 480021, 350001, 480001, 206189];
export const inTurn = (at: number) => IN_TURN[at % IN_TURN.length]!;

/** Daily supplies for the first six days of a week. None repeats those of the day before. */
const BY_DAY = [480011, 480001, 2, 206192, 480002, 2];
export const smallGifts = BY_DAY.map((thing) => goods(LEAST, thing));

/**
 * A gift for each day of a week, a great one at its end, and as many again that come with a
 * purchase: a row for each, those in units.
 */
export const week = (
  usual: readonly string[],
  last: string,
  paid = [6, 6, 6, 12, 12, 30, 30],
): RewardPlan[] => [
  ...paid.map((_, at) => ({ rwd0: usual[at] ?? last })),
  ...paid.map((units) => ({ rwd0: worthOf(units), units })),
];

/**
 * What an event exchanges for what it gives, of which each is worth so many m:
 * `swap(206401, 0.4)(40, 480011, 3)`.
 */
export const swap =
  (token: number, each: number) =>
  (m: number, thing: number, limitCnt: number): RewardPlan => ({
    rwd0: goods(m, thing),
    limitCnt,
    param1: Math.round(m / each),
    param3: token,
  });
