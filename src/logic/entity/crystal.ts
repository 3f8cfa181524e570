/**
 * The crystal: six heroes fill it with their light. Whoever stands on one of its places has the level of their best, and
 * the crystal's own light, which grows by levels and by their stars, strengthens all heroes. For client and server.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { memoize } from '#utils/memoize';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** How many heroes fill it. */
export const CHOIR = 6;

/** Places for others: at first, and in all. */
export const FIRST_PLACES = 3;
export const MOST_PLACES = 20;

/** Heroes of so many stars can be placed. */
export const LEAST_STARS = 4;

/** How long a place rests when somebody has left it, in seconds. */
export const REST = 2 * 3600;

export const PILLS = 480001;
export type Price = readonly [id: number, count: number];
/** Each price can be paid in ingots or in pills. */
export interface Prices {
  resource: Price;
  item: Price;
}

/** What the next place costs. */
export function priceOfPlace(place: number): Prices {
  const step = place - FIRST_PLACES;
  return { resource: [Resource.INGOTS, 50 * step], item: [PILLS, 20 * step] };
}
/** What it costs to wake a place that rests. */
export const priceOfRest: Prices = { resource: [Resource.INGOTS, 20], item: [PILLS, 8] };

/** So many stars the six must once have had together before the light can be raised. */
const STARS_NEEDED = 217;
export const starsNeeded = () => GlobalID.getVal(STARS_NEEDED);

export const lightRow = (level: number) => GetLB('shuijingheroup_cp').find(level);

/** The band of stars that the six have reached; nothing below the first. */
export function starBand(stars: number): Row<'starbuffup_cp'> | undefined {
  return CmnTable.GetLBList('starbuffup_cp').findLast(({ id }) => id <= stars);
}

/** What the light adds to each hero; the rate is in units of 1/10000. */
export const crystalAttrs = memoize((level: number, rate?: number): readonly Attr[] => {
  const attrs = level ? AttrKind.GetStrToPair(lightRow(level)?.attr ?? '') : [];
  return attrs.map(({ type, value }) => ({ type, value: value + (value * (rate ?? 0)) / 10000 }));
});
