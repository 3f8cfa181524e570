/** Yield of idle hunting, and the daily number of quick fights. Shared by client and server. */

import { GlobalID } from '#enmu/GlobalID';
import { CmnTable, type Row } from '../tables/CmnTable';

type Vip = Row<'vipbase_cp'> | undefined;

/** What the yield depends on: current stage, last boss beaten, VIP level. */
interface Hunt {
  stage: Row<'maoxian_cp'> | undefined;
  boss: Row<'lilianboss_cp'> | undefined;
  vip: Vip;
}

// Ids of global values.
const PERIOD = 3;
const LONGEST = 6;
const FREE = 13;
const PAID = 99;
const UNIT = 10_000;

/** Minimum duration that is paid, and the time that a quick fight is worth, in seconds. */
export const SHORTEST_HUNT = 60;
export const QUICK_HUNT = 2 * 3600;
/** Item that grants an extra quick fight. */
export const QUICK_CARD = 207021;

/** Maximum duration that is paid, in seconds. */
export const longestHunt = (vip: Vip): number => GlobalID.getVal(LONGEST) + (vip?.bonusHuntT || 0);

/** Converts seconds to the periods by which the yield is counted. */
export const periodsIn = (seconds: number): number => Math.ceil(seconds / GlobalID.getVal(PERIOD));

/** VIP bonus rate for each kind of yield. */
const rates = {
  expEff: 'huntExpRate',
  goldEff: 'huntGoldRate',
  cardExpEff: 'huntHeroexpRate',
  energyEff: undefined,
  prestEff: undefined,
} as const;
export type Yield = keyof typeof rates;

export function yieldOf(kind: Yield, { stage, boss, vip }: Hunt, periods = 1): number {
  const rate = rates[kind];
  const more = (rate && vip?.[rate]) || 0;
  const amount = (stage?.[kind] || 0) + (boss?.[kind] || 0);
  return Math.round(amount * (1 + more / UNIT) * periods);
}

// ---- quick fights -------------------------------------------------------------------------------

/** Quick fights per day; `added` is the number granted by privileges. */
export const freeQuickFights = (added: number): number => GlobalID.getVal(FREE) + added;
export const paidQuickFights = (vip: Vip, added: number): number =>
  GlobalID.getVal(PAID) + (vip?.quickHuntChance || 0) + added;

/**
 * Price in ingots after `paid` purchases today; the last price in the table applies to all further
 * ones.
 */
export function quickFightPrice(paid: number): number {
  const prices = CmnTable.GetLBList('kuaizhanjiage_cp');
  return prices[Math.min(paid, prices.length - 1)]!.cost;
}
