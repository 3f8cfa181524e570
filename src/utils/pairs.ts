/** Goods, skills and the like as pairs: of an id and a count or level. */

export type Pair = [id: number, count: number];

/** "1001_5|2003_1" or "1001:5" as tables write it, what their fields make of it, a message's list, or pairs. */
export type Goods =
  | string
  | readonly (
      | { readonly dwBaseId: number; readonly dwCount: number }
      | { readonly itemid: number; readonly itemcount: number }
      | { readonly type: number; readonly value: number }
      | { readonly id: number; readonly count: number }
      | readonly number[]
    )[];

export function pairsOf(goods: Goods): Pair[] {
  if (typeof goods === 'string') {
    const pieces = goods.split('|').map((piece) => piece.split(/[_:]/));
    return pieces.filter(({ length }) => length > 1).map((piece) => piece.map(Number) as Pair);
  }
  return goods.map((one) => {
    if ('dwBaseId' in one) return [one.dwBaseId, one.dwCount];
    if ('itemid' in one) return [one.itemid, one.itemcount];
    if ('type' in one) return [one.type, one.value];
    if ('id' in one) return [one.id, one.count];
    const [id = 0, count = Number.NaN] = one;
    return [id, count];
  });
}

/** The price or reward of so many. */
export const multiplied = (goods: Goods, times: number): Pair[] =>
  pairsOf(goods).map(([id, count]) => [id, count * times]);

/** Each once: `summed([[1, 20], [2, 5], [1, 10]])` is `[[1, 30], [2, 5]]`. */
export function summed(pairs: Iterable<readonly [id: number, count: number]>): Pair[] {
  const sums = new Map<number, number>();
  for (const [id, count] of pairs) sums.set(id, (sums.get(id) ?? 0) + count);
  return [...sums];
}

/** Counts by their ids, as messages list them: `listed({ 2001: 5 })` is `[{ itemid: 2001, itemcount: 5 }]`. */
export const listed = (counts: Readonly<Record<number, number>>) =>
  Object.entries(counts).map(([id, itemcount]) => ({ itemid: Number(id), itemcount }));
