/**
 * Requirements of activity rewards by kind of activity, shared by client and server. For kinds not
 * listed here, `param1` of a reward is its goal, in units of whatever the server counts for them.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { Resource } from '#enmu/item';
import { GetLB } from '../tables/CmnTable';
import { type Activity, type Reward, type RewardState, rewardsOf } from './activities';

export interface Terms {
  /** First and last day of the activity on which it is available. */
  day?: number;
  until?: number;
  /** Required count, and how many of these make one of the unit displayed to the player. */
  goal?: number;
  unit?: number;
  /** The task to complete, numbered like 目标类型 in the task tables. */
  deed?: number;
  /** Cost in a resource or item. */
  price?: { id: number; count: number } | undefined;
  /** Granted with the purchase of these goods of `recharge_cp`. */
  goods?: number;
}
type TermsOf = (reward: Reward, activity: Activity) => Terms;

const terms = new Map<number, TermsOf>();
const family = (kinds: readonly number[], termsOfAll: TermsOf) => {
  for (const kind of kinds) terms.set(kind, termsOfAll);
};

/** Gifts from a certain day on. */
family([Kind.ALL_ACT, Kind.NewCard_DailyLogin], ({ param1 }) => ({ day: param1 || 0 }));

/** One gift per day, followed by as many that also require a purchase. */
const loginDays = [
  Kind.AC_MERGE_SIGN,
  Kind.hd_DailyLogin,
  Kind.YuanDan_DengLu,
  Kind.hd_XinChunLogin,
];
family(loginDays, ({ subID, param2 }, { stayTime }) =>
  subID <= stayTime ? { day: subID } : { day: subID - stayTime, goods: param2 },
);

/** Gifts for the amount recharged since the start, in tenths of a unit. */
export const rechargeSums = [
  Kind.AC_Chaozhileichong,
  Kind.YuanDan_LeiChong,
  Kind.hd_XinChunLeiChong,
];
family(rechargeSums, ({ param1 }) => ({ goal: param1, unit: 10 }));

/** Goods in exchange for what the event grants. */
export const exchanges = [Kind.AC_Guajishop, Kind.YuanDan_KuanZhan, Kind.FateTrea_Score];
family(exchanges, ({ param1, param3 }) => ({ price: { id: param3, count: param1 } }));

/** The same in the neon market, where the best goods also require its points. */
family([Kind.NiHongDuiHuan], ({ param1, param2, param3 }) => ({
  price: { id: param3, count: param1 },
  goal: param2,
}));

/** Either a task given by `param2`, or goods in exchange for a resource. */
export const deedTasks = [Kind.AC_Guajiduihuan, Kind.AC_DianJin];
family(deedTasks, ({ param1, param2, param3 }) =>
  param3 ? { price: { id: param3, count: param1 } } : { goal: param1 || 0, deed: param2 },
);

/** Stages of the expedition, while they grant more. */
const EXPEDITION = 31;
family([Kind.AC_Xunlong], ({ param1 }) => ({ goal: param1 || 0, deed: EXPEDITION }));

/**
 * Errands, and gifts for their medals. Rows whose `param2` is below their goal are unobtainable.
 */
family([Kind.KSLZHU, Kind.KSLFU], ({ param1, param2, param3 }) => ({
  goal: param1 <= param2 ? param1 : Number.POSITIVE_INFINITY,
  deed: param3,
}));

/** Packs, optionally preceded by a free or cheap one. */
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
family(packShops, (reward) => ({ price: shopPriceOf(reward) }));

/** The price of a reward in a shop, in ingots unless its row names something else. */
export function shopPriceOf({ param1, param2 }: Reward): Terms['price'] {
  return param2 > 0 ? { id: param1 || Resource.INGOTS, count: param2 } : undefined;
}

/**
 * Pre-orders of a new hero: each grants a dinner on the fourth day, and then any buyer gets a gift
 * per day.
 */
export const BEFORE_DINNER = 3;
family([Kind.NewCard_PreSell], ({ param1, param2 }) =>
  param2 ? { goods: param2, until: BEFORE_DINNER } : { day: param1, goal: 1 },
);

/** Tasks that grant dice; `param1` is the task, numbered like the server's `Deed`. */
export const diceTasks = [Kind.Shake_DayTask, Kind.Shake_Task];
family(diceTasks, ({ param2 }) => ({ goal: param2 }));

export const termsOf = (activity: Activity, reward: Reward): Terms =>
  terms.get(activity.subType)?.(reward, activity) ?? { goal: reward.param1 || 0 };

/** Whether a reward can be claimed now, for nothing. */
export function isGift({ tpl, canGet }: RewardState): boolean {
  if (!canGet || !tpl.rwd0) return false;
  const { price, goods } = termsOf(GetLB('hdmain_cp_utf8').getDetail(tpl.mainID)!, tpl);
  return !price && !goods;
}

/** The cost of a reward, if it has one. */
export const costOf = (reward: Reward) =>
  termsOf(GetLB('hdmain_cp_utf8').getDetail(reward.mainID)!, reward).price;

/** Whether a cell lists packs, as "9001|9002", and doesn't describe a reward. */
const listsPacks = (cell: string) => cell.split('|').some((id) => GetLB('rmbgifts_cp').find(id));

/** The rewards of a shop; its other rows list packs. */
export const isReward = ({ rwd0, desc }: Reward) => !!rwd0 && rwd0 !== '0' && !listsPacks(desc);

/**
 * The packs that a shop sells on a day of the server, as "9001|9002". Repeats of the activity may
 * sell others.
 */
export function packsOf({ mainID, subType, openDay, stayTime }: Activity, serverDay: number) {
  const rows = rewardsOf(mainID, serverDay).filter(({ desc }) => listsPacks(desc));
  // After the last day, the list starts over.
  if (subType === Kind.hd_zhigou) return rows[(serverDay - 1) % rows.length]?.desc ?? '';
  const isFirst = serverDay <= openDay + stayTime;
  return rows.map(({ desc, bgRes }) => (isFirst || !listsPacks(bgRes) ? desc : bgRes)).join('|');
}

/** Whether an activity without a page of its own is a shop. */
export const isShop = ({ subType }: Activity) =>
  subType === Kind.hd_zhigou || packShops.includes(subType as never);
