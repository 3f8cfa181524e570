import { LT } from '#utils/StrUtils';

/** Returns the text for a value from the string table; empty if there is none. */
export function textOf(ids: Readonly<Record<number, number>>, value: number): string {
  const id = ids[value];
  return id === undefined ? '' : LT(id);
}
