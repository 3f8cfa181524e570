/** Finds what has changed in a list, for messages that tell of single items, heroes and the like. */

export function changesIn<One>(
  now: readonly One[],
  before: readonly One[],
  idOf: (one: One) => unknown,
): { changed: One[]; gone: One[] } {
  const texts = new Map(before.map((one) => [idOf(one), JSON.stringify(one)]));
  const ids = new Set(now.map(idOf));
  return {
    changed: now.filter((one) => texts.get(idOf(one)) !== JSON.stringify(one)),
    gone: before.filter((one) => !ids.has(idOf(one))),
  };
}
