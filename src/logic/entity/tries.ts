/**
 * How often something may be done: a few times for nothing, more for a rising price. For client and server, so that a
 * mode has one rule for both.
 */

export interface Tried {
  used: number;
  /** Bought since the last midnight. */
  bought: number;
  /** Since when the next one is on its way back, in seconds since 1970. */
  since: number;
  /** Bought on earlier days and not used by the last midnight: then `used` begins so far below 0. */
  kept?: number;
}

export interface TryRule {
  free: number;
  /** What those cost that are bought on one day, one after the other; the last price holds for all further ones. */
  prices?: readonly number[];
  /** What they are paid with, if not ingots. */
  coin?: number;
  /** How many may be bought a day, if not as many as there are prices. */
  most?: number;
  /** After so many seconds one that was used comes back; without it all do at midnight. */
  back?: number;
}

type Counts = Pick<Tried, 'used' | 'bought'>;

export const triesLeft = ({ used, bought }: Counts, { free }: TryRule): number =>
  Math.max(0, free + bought - used);

/** How many can still be bought today. */
export function triesForSale({ bought }: Counts, { prices = [], most }: TryRule): number {
  return Math.max(0, (most ?? prices.length) - bought);
}

/** What so many more cost. */
export function priceOfTries({ bought }: Counts, { prices = [] }: TryRule, count = 1): number {
  const each = Array.from({ length: count }, (_, i) => prices[bought + i] ?? prices.at(-1) ?? 0);
  return each.reduce((sum, price) => sum + price, 0);
}

/** The same when all that was due by now has come back. */
export function comeBack(tried: Tried, { back }: TryRule, now: number): Tried {
  const missing = tried.used - tried.bought;
  if (!back || missing <= 0) return tried;
  // The clock may have been ahead.
  const since = Math.min(tried.since, now);
  const due = Math.min(missing, Math.floor((now - since) / back));
  return { ...tried, used: tried.used - due, since: since + due * back };
}

/** When the next one comes back, in seconds since 1970; 0 when none is on its way. */
export const nextTryAt = ({ used, bought, since }: Tried, { back = 0 }: TryRule): number =>
  back && used > bought ? since + back : 0;
