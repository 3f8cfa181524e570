/**
 * Packs sold in activities: rows of `rmbgifts_cp`, paid for as the goods with the same id in
 * `recharge_cp`.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import type {
  pbLuaOARechargePack,
  pbSyncAllLuaOARechargPackInfo,
  pbSyncSingleLuaOARechargPackInfo,
} from '#netData';
import type { Pair } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { type Activity, activities, type Reward, rewardsOf } from './activities';
import { isReward, isShop, packsOf, rechargeSums, shopPriceOf, type Terms } from './activityTerms';

export type Pack = Row<'rmbgifts_cp'>;

/** A pack in the format of lists. */
export interface PackState {
  tpl: Pack;
  /** Price as shown on the button. */
  price: string;
  data: { time: number };
  /** Remaining purchases. */
  count: number;
}

/**
 * A free item listed among the packs, or one that costs event currency: a reward of the activity.
 */
export interface FreePack {
  free: true;
  tpl: Reward;
  /** Its goods, in the format of activity rewards. */
  rwd: string;
  data: { time: number };
  /** How often it can be claimed. */
  count: number;
  /** What it costs, if it isn't free. */
  cost: Terms['price'];
}
export type ShownPack = PackState | FreePack;

/** The selected option of each pool, 0 for none. */
export type Choice = [first: number, second: number, third: number];

/** Packs with ids from here on are free. */
const FREE = 10_000_000;
/** Choices are combined into one number with two decimal digits each. */
const BASE = 100;

class Packs {
  private bought = new Map<number, pbLuaOARechargePack>();
  private readonly choices = new Map<number, Choice>();

  takes(): Takes {
    return { '28.14': this.allCame, '28.15': this.oneCame };
  }
  private allCame({ infos }: pbSyncAllLuaOARechargPackInfo) {
    this.bought = new Map(infos.map((one) => [one.rechargeindex, one]));
  }
  /** Clears the choice after each purchase, unless the pack is sold out. */
  private oneCame({ packinfo }: pbSyncSingleLuaOARechargPackInfo) {
    if (!packinfo) return;
    const id = packinfo.rechargeindex;
    this.bought.set(id, packinfo);
    if (packinfo.boughttimes !== GetLB('rmbgifts_cp').find(id)?.limitCnt) this.choices.delete(id);
  }

  timesBought(id: number): number {
    return this.bought.get(id)?.boughttimes ?? 0;
  }

  choiceOf(id: number): Choice {
    return this.choices.get(id) ?? [0, 0, 0];
  }
  choose(id: number, choice: Choice) {
    this.choices.set(id, choice);
  }

  /**
   * Returns the packs of "9001|9002", or of a list of ids, with sold-out ones last. Skips unknown
   * ids.
   */
  list(ids: string | readonly number[]): PackState[] {
    const all = typeof ids === 'string' ? StrUtils.GetNumArr(ids, '|') : ids;
    const states = all.flatMap((id): PackState[] => {
      const tpl = GetLB('rmbgifts_cp').find(id);
      if (!tpl) return [];
      const time = this.timesBought(id);
      const price = GetLB('recharge_cp').find(id)?.name ?? '';
      return [{ tpl, price, data: { time }, count: Math.max(0, tpl.limitCnt - time) }];
    });
    const isGone = ({ count }: PackState) => Number(!count);
    return states.sort((one, other) => isGone(one) - isGone(other) || one.tpl.id - other.tpl.id);
  }
}

export const packs = new Packs();

/**
 * Everything that an activity sells on a day of the server: free items first, or last once they are
 * used up.
 */
export function shopOf(activity: Activity, serverDay: number): ShownPack[] {
  const sold = packs.list(packsOf(activity, serverDay));
  const free = activities
    .rewards(activity.mainID)
    .filter(({ tpl }) => isReward(tpl))
    .map(({ tpl, time }): FreePack => {
      const cost = shopPriceOf(tpl);
      return { free: true, tpl, rwd: tpl.rwd0, data: { time }, count: tpl.limitCnt, cost };
    });
  const isLeft = ({ count, data }: FreePack) => data.time < count;
  return [...free.filter(isLeft), ...sold, ...free.filter((one) => !isLeft(one))];
}

export const isFree = ({ id }: Pack) => id >= FREE;

/** Whether players get something from an activity only by paying money. */
export function takesMoney(activity: Activity, serverDay: number): boolean {
  const { subType } = activity;
  if (subType === Kind.NewCard_PreSell) return true;
  if (!isShop(activity)) return rechargeSums.includes(subType as never);
  const packs = packsOf(activity, serverDay)
    .split('|')
    .flatMap((id) => GetLB('rmbgifts_cp').find(id) ?? []);
  const isForAll = rewardsOf(activity.mainID).some(isReward) || packs.some(isFree);
  return packs.length > 0 && !isForAll;
}

interface Option {
  id: number;
  count: number;
  /** Identifies the option within its pool. */
  value: number;
}

const isPool = (pool: string) => !!pool && pool !== '0';
/** The options of each pool; packs may have fewer than three pools. */
export function poolsOf({ items1, items2, items3 }: Pack): Option[][] {
  return [items1, items2, items3].filter(isPool).map((pool) =>
    pool.split('|').map((option) => {
      const [id = 0, count = 0, value = 0] = option.split('_').map(Number);
      return { id, count, value };
    }),
  );
}

/** Factor of each pool in a choice code. Encounters count missing pools, activities don't. */
function factorsOf({ id, items1, items2, items3 }: Pack): number[] {
  const places = [items1, items2, items3].flatMap((pool, at) => (isPool(pool) ? at : []));
  const isEncounter = GetLB('qiyu_cp').where({ rechargeID: id }).length > 0;
  return places.map((place, at) => BASE ** (isEncounter ? place : at));
}
/** Combines the choices from the pools of a pack into the number sent with the purchase. */
export const choiceCode = (pack: Pack, values: readonly number[]): number =>
  factorsOf(pack).reduce((code, factor, at) => code + (values[at] ?? 0) * factor, 0);

/** The goods that a choice code stands for; invalid choices get the first option of the pool. */
export function chosenGoods(pack: Pack, code: number): Pair[] {
  const factors = factorsOf(pack);
  return poolsOf(pack).map((pool, at): Pair => {
    const value = Math.floor(code / factors[at]!) % BASE;
    const { id, count } = pool.find((option) => option.value === value) ?? pool[0]!;
    return [id, count];
  });
}
