import { LT } from '#utils/StrUtils';

/** The text of the string table that a value has; an empty one for a value without. */
export function textOf(ids: Readonly<Record<number, number>>, value: number): string {
  const id = ids[value];
  return id === undefined ? '' : LT(id);
}
