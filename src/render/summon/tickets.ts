/** Whether the player can summon without paying. */

import { ifThere } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { COUNTS, itemCost, kindOf, ONE, PREMIUM, TEN } from '#logic/entity/summons';

/**
 * The type must have a kind with an item cost, as neither lookup is checked. At 1 item each, ten
 * summons need 10 in the bag.
 */
const hasOrders = (type: number, count: number): boolean => {
  const { id, count: each } = itemCost(kindOf(type)!)!;
  return owned(id) >= each * count;
};

export const hasTenOrders = (type = PREMIUM): boolean => hasOrders(type, COUNTS[TEN]);

/**
 * Without a summon manager, one free summon is assumed, so the answer is true.
 */
export const canSummon = (): boolean =>
  (ifThere(GlobalRef.s_SummonMgr)?.GetLeftFreeCnt(PREMIUM) ?? 1) > 0 ||
  hasOrders(PREMIUM, COUNTS[ONE]);
