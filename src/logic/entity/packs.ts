/** Packs that activities sell: rows of `rmbgifts_cp`, paid for as the goods of the same number in `recharge_cp`. */

import type { Takes } from '#frame/Notice';
import type {
  pbLuaOARechargePack,
  pbSyncAllLuaOARechargPackInfo,
  pbSyncSingleLuaOARechargPackInfo,
} from '#netData';
import type { Pair } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { type Activity, activities, type Reward } from './activities';
import { packsOf } from './activityTerms';

export type Pack = Row<'rmbgifts_cp'>;

/** A pack as lists show it. */
export interface PackState {
  tpl: Pack;
  /** What it costs, as the button says it. */
  price: string;
  data: { time: number };
  /** How many can still be bought. */
  count: number;
}

/** What stands beside them for nothing, or for what the event gives: a reward of the activity. */
export interface FreePack {
  free: true;
  tpl: Reward;
  /** Its goods, as rewards of activities write them. */
  rwd: string;
  data: { time: number };
  /** How often it can be had. */
  count: number;
}
export type ShownPack = PackState | FreePack;

/** Of each pool the option that the player has chosen, or 0. */
export type Choice = [first: number, second: number, third: number];

/** From this number on packs are free. */
const FREE = 10_000_000;
/** Each choice has two digits of the number that tells them all. */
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
  /** After each purchase the player chooses anew, as long as there is something left. */
  private oneCame({ packinfo }: pbSyncSingleLuaOARechargPackInfo) {
    if (!packinfo) return;
    const id = packinfo.rechargeindex;
    this.bought.set(id, packinfo);
    if (packinfo.boughttimes !== GetLB('rmbgifts_cp').find(id)?.limitCnt) this.choices.delete(id);
  }

  /** How often the player has bought a pack. */
  timesBought(id: number): number {
    return this.bought.get(id)?.boughttimes ?? 0;
  }

  choiceOf(id: number): Choice {
    return this.choices.get(id) ?? [0, 0, 0];
  }
  choose(id: number, choice: Choice) {
    this.choices.set(id, choice);
  }

  /** The packs of "9001|9002", or of a list of ids: first those that can still be bought. Unknown ones are left out. */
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

/** All that an activity sells on a day of the server: what comes free first, and last once it is used up. */
export function shopOf(activity: Activity, serverDay: number): ShownPack[] {
  const sold = packs.list(packsOf(activity, serverDay));
  const free = activities
    .rewards(activity.mainID)
    .filter(({ tpl }) => tpl.rwd0)
    .map(({ tpl, time }): FreePack => {
      return { free: true, tpl, rwd: tpl.rwd0, data: { time }, count: tpl.limitCnt };
    });
  const isLeft = ({ count, data }: FreePack) => data.time < count;
  return [...free.filter(isLeft), ...sold, ...free.filter((one) => !isLeft(one))];
}

export const isFree = ({ id }: Pack) => id >= FREE;

interface Option {
  id: number;
  count: number;
  /** By which it is chosen. */
  value: number;
}

/** What can be chosen in each of a pack's pools; those that it hasn't got are left out. */
export function poolsOf({ items1, items2, items3 }: Pack): Option[][] {
  const pools = [items1, items2, items3].filter((pool) => pool && pool !== '0');
  return pools.map((pool) =>
    pool.split('|').map((option) => {
      const [id = 0, count = 0, value = 0] = option.split('_').map(Number);
      return { id, count, value };
    }),
  );
}

/** The choices as one number, for the purchase: of the pools that there are, the first has the last two digits. */
export const choiceCode = (values: readonly number[]): number =>
  values.reduce((code, value, at) => code + value * BASE ** at, 0);

/** The goods that such a number stands for; one that makes no sense brings the first of its pool. */
export function chosenGoods(pack: Pack, code: number): Pair[] {
  return poolsOf(pack).map((pool, at): Pair => {
    const value = Math.floor(code / BASE ** at) % BASE;
    const { id, count } = pool.find((option) => option.value === value) ?? pool[0]!;
    return [id, count];
  });
}
