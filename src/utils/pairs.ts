/** Pairs of an id and a count or level, for items, skills and the like. */

export type Pair = [id: number, count: number];

/**
 * Any representation of a list of goods: strings in tables such as "1001_5|2003_1" or "1001:5",
 * parsed table fields, lists in messages, or pairs.
 */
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
  return goods.map((item) => {
    if ('dwBaseId' in item) return [item.dwBaseId, item.dwCount];
    if ('itemid' in item) return [item.itemid, item.itemcount];
    if ('type' in item) return [item.type, item.value];
    if ('id' in item) return [item.id, item.count];
    const [id = 0, count = Number.NaN] = item;
    return [id, count];
  });
}

/** Multiplies a price or reward. */
export const multiplied = (goods: Goods, times: number): Pair[] =>
  pairsOf(goods).map(([id, count]) => [id, count * times]);

/** Merges pairs with the same id: `summed([[1, 20], [2, 5], [1, 10]])` is `[[1, 30], [2, 5]]`. */
export function summed(pairs: Iterable<readonly [id: number, count: number]>): Pair[] {
  const sums = new Map<number, number>();
  for (const [id, count] of pairs) sums.set(id, (sums.get(id) ?? 0) + count);
  return [...sums];
}

/**
 * Converts counts by id to the format of messages: `listed({ 2001: 5 })` is
 * `[{ itemid: 2001, itemcount: 5 }]`.
 */
export const listed = (counts: Readonly<Record<number, number>>) =>
  Object.entries(counts).map(([id, itemcount]) => ({ itemid: Number(id), itemcount }));
