/**
 * What the rewards of activities ask for, by the kind of the activity. For client and server. For kinds that aren't here
 * `param1` of a reward is its goal, of whatever the server counts for them.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { GetLB } from '../tables/CmnTable';
import { type Activity, type Reward, rewardsOf } from './activities';

export interface Terms {
  /** From which day of the activity on it can be had, and on which for the last time. */
  day?: number;
  until?: number;
  /** So much of what the activity counts; so many of these make what the player reads as one. */
  goal?: number;
  unit?: number;
  /** What has to be done, as 目标类型 numbers it in the tables of tasks. */
  deed?: number;
  /** Of a resource or an item. */
  price?: { id: number; count: number } | undefined;
  /** It comes with the purchase of these goods of `recharge_cp`. */
  goods?: number;
}
type TermsOf = (reward: Reward, activity: Activity) => Terms;

const terms = new Map<number, TermsOf>();
const family = (kinds: readonly number[], termsOfAll: TermsOf) => {
  for (const kind of kinds) terms.set(kind, termsOfAll);
};

/** Gifts from a day on. */
family([Kind.ALL_ACT, Kind.NewCard_DailyLogin], ({ param1 }) => ({ day: param1 || 0 }));

/** A gift a day; as many days again bring another one to who pays for it. */
const loginDays = [
  Kind.AC_MERGE_SIGN,
  Kind.hd_DailyLogin,
  Kind.YuanDan_DengLu,
  Kind.hd_XinChunLogin,
];
family(loginDays, ({ subID, param2 }, { stayTime }) =>
  subID <= stayTime ? { day: subID } : { day: subID - stayTime, goods: param2 },
);

/** Gifts for what was recharged since it began, in tenths of a unit. */
export const rechargeSums = [
  Kind.AC_Chaozhileichong,
  Kind.YuanDan_LeiChong,
  Kind.hd_XinChunLeiChong,
];
family(rechargeSums, ({ param1 }) => ({ goal: param1, unit: 10 }));

/** Goods for what the event gives. */
export const exchanges = [Kind.AC_Guajishop, Kind.YuanDan_KuanZhan, Kind.FateTrea_Score];
family(exchanges, ({ param1, param3 }) => ({ price: { id: param3, count: param1 } }));

/** The same in the neon market, where the best goods ask for its points besides. */
family([Kind.NiHongDuiHuan], ({ param1, param2, param3 }) => ({
  price: { id: param3, count: param1 },
  goal: param2,
}));

/** Something done, of which `param2` says what; or goods for so much of a resource. */
export const deedTasks = [Kind.AC_Guajiduihuan, Kind.AC_DianJin];
family(deedTasks, ({ param1, param2, param3 }) =>
  param3 ? { price: { id: param3, count: param1 } } : { goal: param1 || 0, deed: param2 },
);

/** Stages of the expedition, while they bring more. */
const EXPEDITION = 31;
family([Kind.AC_Xunlong], ({ param1 }) => ({ goal: param1 || 0, deed: EXPEDITION }));

/** Errands, and gifts for their medals. A row whose `param2` is less than its goal is for nobody. */
family([Kind.KSLZHU, Kind.KSLFU], ({ param1, param2, param3 }) => ({
  goal: param1 <= param2 ? param1 : Number.POSITIVE_INFINITY,
  deed: param3,
}));

/** Packs, and before them perhaps a free or a cheap one. */
const packShops = [
  Kind.AC_Zixuanbox,
  Kind.hd_xiangou,
  Kind.Festival_Shop,
  Kind.hd_XinChunShop,
  Kind.RACE_Gift,
  Kind.FateTrea_Rmb,
  Kind.ZiXuanFanPai,
  Kind.JRZXLB,
  Kind.AC_NewCard_Gift,
  Kind.EGGS,
];
family(packShops, ({ param1, param2 }) => (param2 ? { price: { id: param1, count: param2 } } : {}));

/** What is ordered before a new hero gives a dinner on the fourth day, and then a gift a day for who has ordered something. */
export const BEFORE_DINNER = 3;
family([Kind.NewCard_PreSell], ({ param1, param2 }) =>
  param2 ? { goods: param2, until: BEFORE_DINNER } : { day: param1, goal: 1 },
);

/** Tasks that bring dice; `param1` says what is done, as the server's `Deed` numbers it. */
export const diceTasks = [Kind.Shake_DayTask, Kind.Shake_Task];
family(diceTasks, ({ param2 }) => ({ goal: param2 }));

export const termsOf = (activity: Activity, reward: Reward): Terms =>
  terms.get(activity.subType)?.(reward, activity) ?? { goal: reward.param1 || 0 };

/** What a reward costs, if it does. */
export const costOf = (reward: Reward) =>
  termsOf(GetLB('hdmain_cp_utf8').getDetail(reward.mainID)!, reward).price;

/** The packs that an activity sells on a day of the server, "9001|9002". When it comes again there may be others. */
export function packsOf(
  { mainID, subType, openDay, stayTime }: Activity,
  serverDay: number,
): string {
  const rows = rewardsOf(mainID);
  if (packShops.includes(subType as never)) {
    const { desc = '', bgRes = '' } = rows.find(({ rwd0 }) => !rwd0) ?? {};
    const isFirst = serverDay <= openDay + stayTime;
    return isFirst ? desc : bgRes || desc;
  }
  // After the last day the first one comes again.
  const isDaily = subType === Kind.hd_zhigou && rows.length > 0;
  return isDaily ? rows[(serverDay - 1) % rows.length]!.desc : '';
}
