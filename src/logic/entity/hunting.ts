/** What the heroes gather while they hunt, and how often a day they can be hurried. For client and server. */

import { GlobalID } from '#enmu/GlobalID';
import { CmnTable, type Row } from '../tables/CmnTable';

type Vip = Row<'vipbase_cp'> | undefined;

/** Where they hunt, the last boss that was beaten, and what the player's VIP level adds. */
interface Hunt {
  stage: Row<'maoxian_cp'> | undefined;
  boss: Row<'lilianboss_cp'> | undefined;
  vip: Vip;
}

// Global values.
const PERIOD = 3;
const LONGEST = 6;
const FREE = 13;
const PAID = 99;
const UNIT = 10_000;

/** In seconds: nobody is paid for less, and so much a quick fight is worth. */
export const SHORTEST_HUNT = 60;
export const QUICK_HUNT = 2 * 3600;
/** Each brings one more quick fight. */
export const QUICK_CARD = 207021;

/** In seconds; for longer hunts there is nothing more. */
export const longestHunt = (vip: Vip): number => GlobalID.getVal(LONGEST) + (vip?.bonusHuntT || 0);

/** What is paid for so many seconds counts by these. */
export const periodsIn = (seconds: number): number => Math.ceil(seconds / GlobalID.getVal(PERIOD));

/** Of what VIPs get more, by the name of their rate. */
const rates = {
  expEff: 'huntExpRate',
  goldEff: 'huntGoldRate',
  cardExpEff: 'huntHeroexpRate',
  energyEff: undefined,
  prestEff: undefined,
} as const;
export type Yield = keyof typeof rates;

/** What so many periods bring. */
export function yieldOf(kind: Yield, { stage, boss, vip }: Hunt, periods = 1): number {
  const rate = rates[kind];
  const more = (rate && vip?.[rate]) || 0;
  const amount = (stage?.[kind] || 0) + (boss?.[kind] || 0);
  return Math.round(amount * (1 + more / UNIT) * periods);
}

// ---- quick fights ------------------------------------------------------------------------------------

/** How many there are a day; `added` by the player's privileges. */
export const freeQuickFights = (added: number): number => GlobalID.getVal(FREE) + added;
export const paidQuickFights = (vip: Vip, added: number): number =>
  GlobalID.getVal(PAID) + (vip?.quickHuntChance || 0) + added;

/** In ingots, after so many that were paid today; the last price holds for all further ones. */
export function quickFightPrice(paid: number): number {
  const prices = CmnTable.GetLBList('kuaizhanjiage_cp');
  return prices[Math.min(paid, prices.length - 1)]!.cost;
}
