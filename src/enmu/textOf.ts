import { LT } from '#utils/StrUtils';

/** Returns the text for a value, given as such or by its number; empty if there is none. */
export function textOf(texts: Readonly<Record<number, number | string>>, value: number): string {
  const text = texts[value];
  return text === undefined ? '' : LT(text);
}
