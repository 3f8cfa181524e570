/** Normalizes 64-bit ids, so that they can be compared with `===` and used as keys. */

/** A number if that is exact, otherwise a decimal string. */
export type OnlyId = number | string;

/**
 * Must be applied once to ids from messages, storage, links and object keys. Malformed ids become
 * 0, which means none.
 */
export function onlyId(value: number | string | bigint): OnlyId {
  const number = Number(value);
  if (Number.isSafeInteger(number)) return number || 0;
  if (typeof value === 'string' && !/^-?\d+$/.test(value)) return 0;
  return Number.isFinite(number) ? BigInt(value).toString() : 0;
}
