/** The result of a summon, in the format shared by messages and events. */

import type { OperResult } from '#logic/cusCmd/adapters';

/** Type, number, and goods with their counts. */
export type Drawn = Pick<OperResult, 'nParam1' | 'nParam2' | 'nParam3' | 'errItems' | 'operItems'>;

/** Heroes of an event, by item id, which have no type in the hall. */
export function drawnIn(items: readonly number[]): Drawn {
  const [errItems, operItems] = [[...items], items.map(() => 1)];
  return { nParam1: -1, nParam2: items.length, nParam3: 0, errItems, operItems };
}

/** Parses a result. */
export function read({ nParam1, nParam2, nParam3, errItems, operItems }: Drawn) {
  const [type, count, shown] = [nParam1, nParam2, nParam3].map(Number) as [number, number, number];
  const goods = errItems.map((id, at) => ({ id: Number(id), count: Number(operItems[at]) }));
  return { type, count, shown, goods };
}
