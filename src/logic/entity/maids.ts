/** The three ladies who visit: gifts raise one level for all of them, which strengthens every hero. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { memoize } from '#utils/memoize';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { ItemPair } from '../tables/ItemPair';

/** What is bought at once. */
export const STAMINA_BOUGHT = 10;

/** Each cup of tea takes so long, in minutes, and costs so much to those who don't want to wait. */
export const BREW_MINUTES = 10;
const HURRY_PRICE = 138;
/** So often a day each lord's friend can be called back sooner. */
export const CLEARS_A_DAY = 2;

export function priceOfWaiting(seconds: number) {
  const each = GlobalID.getVal(HURRY_PRICE);
  const times = Math.ceil(seconds / (BREW_MINUTES * 60));
  return { each, minutes: times * BREW_MINUTES, ingots: times * each };
}

export type Maid = Row<'shinv_cp'>;
export type GiftLevel = Row<'dashangdengji_cp'>;

export const maidOf = (id: number): Maid | undefined => GetLB('shinv_cp').find(id);

/** The one who is a lord's friend. */
export const friendOf = (lord: number): Maid | undefined =>
  CmnTable.GetLBList('shinv_cp').find(({ relic }) => relic === lord);

export const giftLevel = (level: number): GiftLevel | undefined =>
  GetLB('dashangdengji_cp').find(level);

/** The level that so many points of gifts have reached. */
export const levelWith = (points: number): number =>
  CmnTable.GetLBList('dashangdengji_cp').findLast(({ cont }) => cont <= points)?.lev ?? 0;

/** Nothing makes them any fonder of the player. */
export const isFondest = (points: number): boolean =>
  points >= CmnTable.GetLBList('dashangdengji_cp').at(-1)!.cont;

/** What a level of gifts gives each hero. */
export const giftAttrs = memoize((level: number): readonly Attr[] =>
  AttrKind.GetStrToPair(giftLevel(level)?.attr ?? ''),
);

// ---- favour ------------------------------------------------------------------------------------------

export type Favour = Row<'haogan_cp'>;

const favours = (lord: number): Favour[] => Object.values(GetLB('haogan_cp').find(lord) ?? {});

/** How a lord's friend thinks of him who gave so much; nothing below the first row. */
export function favourWith(lord: number, points: number): Favour | undefined {
  return favours(lord).findLast(({ exp }) => exp <= points);
}
/** How many points are left until she can't like him any better. */
export const favourLeft = (lord: number, points: number): number =>
  Math.max(0, (favours(lord).at(-1)?.exp ?? 0) - points);

/** The row that comes next, or the last one. */
export function nextFavour(lord: number, points: number): Favour | undefined {
  const rows = favours(lord);
  return rows.find(({ exp }) => exp > points) ?? rows.at(-1);
}

export type Training = Row<'xiulianbase_cp'>;

/** What a lord's friend can do with the player on a server that is so many days old. */
export function trainingsOf(lord: number, days: number): Training[] {
  const rows = CmnTable.GetLBList('xiulianbase_cp').filter(({ relic }) => relic === lord);
  const bracket = rows.find(({ openDay }) => openDay >= days)?.openDay;
  return rows.filter(({ openDay }) => openDay === bracket);
}

const COPPER = 701001;
/** How much more copper each level of favour brings. */
const SHARE_A_LEVEL = 0.05;

/** What a training brings to whom his friend likes so much. */
export function goodsOf({ itemGet }: Training, favour: Favour | undefined): [number, number][] {
  const more = 1 + SHARE_A_LEVEL * ((favour?.lev ?? 1) - 1);
  return ItemPair.parseToArray(itemGet).map(({ first: item, second: count }) => [
    item,
    item === COPPER ? Math.round(count * more) : count,
  ]);
}
