/** Goods, resources and the like, each once: `summed([[1, 20], [2, 5], [1, 10]])` is `[[1, 30], [2, 5]]`. */
export function summed(
  amounts: Iterable<readonly [id: number, count: number]>,
): [id: number, count: number][] {
  const sums = new Map<number, number>();
  for (const [id, count] of amounts) sums.set(id, (sums.get(id) ?? 0) + count);
  return [...sums];
}
