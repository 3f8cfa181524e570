/** What a summon has brought, as results and events tell it. */

import type { OperResult } from '#logic/cusCmd/adapters';

/** Its kind, how many, and the goods with their counts. */
export type Drawn = Pick<OperResult, 'nParam1' | 'nParam2' | 'nParam3' | 'errItems' | 'operItems'>;

/** Heroes of an event, by their items: no kind of the hall. */
export function drawnIn(items: readonly number[]): Drawn {
  const [errItems, operItems] = [[...items], items.map(() => 1)];
  return { nParam1: -1, nParam2: items.length, nParam3: 0, errItems, operItems };
}

/** What a result says, in numbers. */
export function read({ nParam1, nParam2, nParam3, errItems, operItems }: Drawn) {
  const [type, count, shown] = [nParam1, nParam2, nParam3].map(Number) as [number, number, number];
  const goods = errItems.map((id, at) => ({ id: Number(id), count: Number(operItems[at]) }));
  return { type, count, shown, goods };
}
