/** Lists of individually owned things with ids, such as heroes and cubes. */

import { refuse } from './feature';

/** Compares two lists, for messages that send only changes. */
export function changesIn<One>(
  now: readonly One[],
  before: readonly One[],
  idOf: (thing: One) => unknown,
): { changed: One[]; gone: One[] } {
  const texts = new Map(before.map((one) => [idOf(one), JSON.stringify(one)]));
  const ids = new Set(now.map(idOf));
  return {
    changed: now.filter((one) => texts.get(idOf(one)) !== JSON.stringify(one)),
    gone: before.filter((one) => !ids.has(idOf(one))),
  };
}

/** Removes entries from a bag. Refuses the request if one is missing or listed twice. */
export function takeOut<One extends object>(
  owned: { bag: One[] },
  ids: readonly number[],
  idOf: (thing: One) => number,
  missing: number,
  twice = missing,
): One[] {
  if (new Set(ids).size < ids.length) refuse(twice);
  const taken = ids.map((id) => owned.bag.find((one) => idOf(one) === id) ?? refuse(missing));
  owned.bag = owned.bag.filter((one) => !taken.includes(one));
  return taken;
}
