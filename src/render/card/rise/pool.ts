/** Goods of which any will do. */

import { owned } from '#logic/data/owned';
import type { StarCosts } from '#logic/entity/starRules';

type Pool = StarCosts['pool'];

/** How many the player has, of all kinds together. */
export function poolOwned(pool: Pool): number {
  return pool?.ids.reduce((sum, id) => sum + owned(id), 0) ?? 0;
}

/** Takes as many as are asked for, first those of which he has most; each piece is named. */
export function fromPool(pool: Pool): number[] {
  const kinds = [...(pool?.ids ?? [])].sort((one, other) => owned(other) - owned(one));
  const pieces = kinds.flatMap((id) => Array<number>(Math.min(owned(id), pool!.count)).fill(id));
  return pieces.slice(0, pool?.count ?? 0);
}
