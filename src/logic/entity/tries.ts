/**
 * Daily attempts: some are free, more can be bought at rising prices. Client and server share the
 * rule of each mode.
 */

export interface Tried {
  used: number;
  /** Bought since midnight. */
  bought: number;
  /** Start of the current regeneration, in seconds since 1970. */
  since: number;
  /**
   * Bought on earlier days and still unused at midnight; `used` then starts below 0 by this number.
   */
  kept?: number;
}

export interface TryRule {
  free: number;
  /** Prices of successive purchases within a day; the last one applies to all further ones. */
  prices?: readonly number[];
  /** Resource or item for payment; ingots by default. */
  coin?: number;
  /** Maximum purchases per day; by default the number of prices. */
  most?: number;
  /** Regeneration time per attempt in seconds; without it, all attempts reset at midnight. */
  back?: number;
}

type Counts = Pick<Tried, 'used' | 'bought'>;

export const triesLeft = ({ used, bought }: Counts, { free }: TryRule): number =>
  Math.max(0, free + bought - used);

/** Remaining purchases today. */
export function triesForSale({ bought }: Counts, { prices = [], most }: TryRule): number {
  return Math.max(0, (most ?? prices.length) - bought);
}

/** Price of the next `count` purchases. */
export function priceOfTries({ bought }: Counts, { prices = [] }: TryRule, count = 1): number {
  const each = Array.from({ length: count }, (_, i) => prices[bought + i] ?? prices.at(-1) ?? 0);
  return each.reduce((sum, price) => sum + price, 0);
}

/** Applies all regeneration that is due by now. */
export function comeBack(tried: Tried, { back }: TryRule, now: number): Tried {
  const missing = tried.used - tried.bought;
  if (!back || missing <= 0) return tried;
  // The clock may have been ahead before.
  const since = Math.min(tried.since, now);
  const due = Math.min(missing, Math.floor((now - since) / back));
  return { ...tried, used: tried.used - due, since: since + due * back };
}

/** Time of the next regeneration in seconds since 1970; 0 if none is pending. */
export const nextTryAt = ({ used, bought, since }: Tried, { back = 0 }: TryRule): number =>
  back && used > bought ? since + back : 0;
