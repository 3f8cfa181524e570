/** Goods, skills and the like as pairs: of an id and a count or level. */

export type Pair = [id: number, count: number];

/** "1001_5|2003_1", as tables write them; "0" is none. */
export function pairsIn(text: string): Pair[] {
  const pieces = text.split('|').filter((piece) => piece.includes('_'));
  return pieces.map((piece) => piece.split('_').map(Number) as Pair);
}

/** The price or reward of so many. */
export const multiplied = (text: string, times: number): Pair[] =>
  pairsIn(text).map(([id, count]) => [id, count * times]);

/** Each once: `summed([[1, 20], [2, 5], [1, 10]])` is `[[1, 30], [2, 5]]`. */
export function summed(pairs: Iterable<readonly [id: number, count: number]>): Pair[] {
  const sums = new Map<number, number>();
  for (const [id, count] of pairs) sums.set(id, (sums.get(id) ?? 0) + count);
  return [...sums];
}
