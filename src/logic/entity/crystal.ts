/**
 * Rules of the crystal, shared by client and server: six heroes fill it with light. Heroes placed
 * on it get the level of the best of them, and its light, which grows with its level and the stars
 * of the six, strengthens all heroes.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { memoize } from '#utils/memoize';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Number of heroes that fill it. */
export const CHOIR = 6;

/** Places for other heroes: initially, and at most. */
export const FIRST_PLACES = 3;
export const MAX_PLACES = 20;

/** Minimum stars of heroes to be placed. */
export const MIN_STARS = 4;

/** Cooldown of a place after its hero has left, in seconds. */
export const REST = 2 * 3600;

export const PILLS = 480001;
export type Price = readonly [id: number, count: number];
/** Players pay either in ingots or in pills. */
export interface Prices {
  resource: Price;
  item: Price;
}

export function priceOfPlace(place: number): Prices {
  const step = place - FIRST_PLACES;
  return { resource: [Resource.INGOTS, 50 * step], item: [PILLS, 20 * step] };
}
/** Price for skipping the cooldown of a place. */
export const priceOfRest: Prices = { resource: [Resource.INGOTS, 20], item: [PILLS, 8] };

/**
 * Id of the value with the total stars that the six must have had before the light can be raised.
 */
const STARS_NEEDED = 217;
export const starsNeeded = () => GlobalID.getVal(STARS_NEEDED);

export const lightRow = (level: number) => GetLB('shuijingheroup_cp').find(level);

/** The star bonus that the six have reached; undefined below the first. */
export function starBand(stars: number): Row<'starbuffup_cp'> | undefined {
  return CmnTable.GetLBList('starbuffup_cp').findLast(({ id }) => id <= stars);
}

/** Bonus of the light for each hero; `rate` in ten-thousandths. */
export const crystalAttrs = memoize((level: number, rate?: number): readonly Attr[] => {
  const attrs = level ? AttrKind.GetStrToPair(lightRow(level)?.attr ?? '') : [];
  return attrs.map(({ type, value }) => ({ type, value: value + (value * (rate ?? 0)) / 10000 }));
});
