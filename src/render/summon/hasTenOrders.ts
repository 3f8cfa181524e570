/** Whether the player has enough tickets for ten summons of a type. */

import { owned } from '#logic/data/owned';
import { COUNTS, itemCost, kindOf, PREMIUM, TEN } from '#logic/entity/summons';

export function hasTenOrders(type = PREMIUM): boolean {
  const { id, count } = itemCost(kindOf(type)!)!;
  return owned(id) >= count * COUNTS[TEN];
}
