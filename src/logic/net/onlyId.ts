/** Ids of 64 bits, in the one form in which they can be compared with `===` and used as keys. */

/** A number while that is exact, else its decimal text. */
export type OnlyId = number | string;

/**
 * Whatever comes from the wire, from storage, from links or from an object's keys passes through here once.
 * A text that is no whole number gives 0, the id of nothing.
 */
export function onlyId(value: number | string | bigint): OnlyId {
  const number = Number(value);
  if (Number.isSafeInteger(number)) return number || 0;
  if (typeof value === 'string' && !/^-?\d+$/.test(value)) return 0;
  return Number.isFinite(number) ? BigInt(value).toString() : 0;
}
