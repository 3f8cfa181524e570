/**
 * The three visiting ladies. Gifts raise a level shared by all of them, which strengthens every
 * hero.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { memoize } from '#utils/memoize';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { ItemPair } from '../tables/ItemPair';

/** Stamina per purchase. */
export const STAMINA_BOUGHT = 10;

/**
 * Brewing time per cup of tea in minutes, and the id of the value with the price for skipping it.
 */
export const BREW_MINUTES = 10;
const HURRY_PRICE = 138;
/** How often per day the wait for each lord's friend can be skipped. */
export const CLEARS_A_DAY = 2;

export function priceOfWaiting(seconds: number) {
  const each = GlobalID.getVal(HURRY_PRICE);
  const times = Math.ceil(seconds / (BREW_MINUTES * 60));
  return { each, minutes: times * BREW_MINUTES, ingots: times * each };
}

export type Maid = Row<'shinv_cp'>;
export type GiftLevel = Row<'dashangdengji_cp'>;

export const maidOf = (id: number): Maid | undefined => GetLB('shinv_cp').find(id);

/** The lady who is a lord's friend. */
export const friendOf = (lord: number): Maid | undefined =>
  CmnTable.GetLBList('shinv_cp').find(({ relic }) => relic === lord);

export const giftLevel = (level: number): GiftLevel | undefined =>
  GetLB('dashangdengji_cp').find(level);

/** The level reached with `points` from gifts. */
export const levelWith = (points: number): number =>
  CmnTable.GetLBList('dashangdengji_cp').findLast(({ cont }) => cont <= points)?.lev ?? 0;

/** Whether the highest level is reached. */
export const isFondest = (points: number): boolean =>
  points >= CmnTable.GetLBList('dashangdengji_cp').at(-1)!.cont;

/** Bonus of a gift level for each hero. */
export const giftAttrs = memoize((level: number): readonly Attr[] =>
  AttrKind.GetStrToPair(giftLevel(level)?.attr ?? ''),
);

// ---- favour -------------------------------------------------------------------------------------

export type Favour = Row<'haogan_cp'>;

const favours = (lord: number): Favour[] => Object.values(GetLB('haogan_cp').find(lord) ?? {});

/** A friend's favour for the points given; undefined below the first row. */
export function favourWith(lord: number, points: number): Favour | undefined {
  return favours(lord).findLast(({ exp }) => exp <= points);
}
/** Points missing for the highest favour. */
export const favourLeft = (lord: number, points: number): number =>
  Math.max(0, (favours(lord).at(-1)?.exp ?? 0) - points);

/** The next row, or the last one. */
export function nextFavour(lord: number, points: number): Favour | undefined {
  const rows = favours(lord);
  return rows.find(({ exp }) => exp > points) ?? rows.at(-1);
}

export type Training = Row<'xiulianbase_cp'>;

/** Activities available with a lord's friend, which depend on the server's age in days. */
export function trainingsOf(lord: number, days: number): Training[] {
  const rows = CmnTable.GetLBList('xiulianbase_cp').filter(({ relic }) => relic === lord);
  const bracket = rows.find(({ openDay }) => openDay >= days)?.openDay;
  return rows.filter(({ openDay }) => openDay === bracket);
}

const COPPER = 701001;
/** Extra copper per level of favour, as a fraction. */
const SHARE_A_LEVEL = 0.05;

/** Yield of a training at a favour. */
export function goodsOf({ itemGet }: Training, favour: Favour | undefined): [number, number][] {
  const factor = 1 + SHARE_A_LEVEL * ((favour?.lev ?? 1) - 1);
  return ItemPair.parseToArray(itemGet).map(({ first: item, second: count }) => [
    item,
    item === COPPER ? Math.round(count * factor) : count,
  ]);
}
