/** Costs that can be paid with any mix of several items. */

import { owned } from '#logic/data/owned';
import type { StarCosts } from '#logic/entity/starRules';

type Pool = StarCosts['pool'];

/** Number of items that the player owns, of all types together. */
export function poolOwned(pool: Pool): number {
  return pool?.ids.reduce((sum, id) => sum + owned(id), 0) ?? 0;
}

/** Selects the items to pay with, the cheapest first, as listed. Returns one id per piece. */
export function fromPool(pool: Pool): number[] {
  const pieces = (pool?.ids ?? []).flatMap((id) =>
    Array<number>(Math.min(owned(id), pool!.count)).fill(id),
  );
  return pieces.slice(0, pool?.count ?? 0);
}
