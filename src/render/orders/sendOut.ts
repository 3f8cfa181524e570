/** The player's own heroes, who can be sent on an order. Those already on one come last. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';

export interface Fellow {
  card: EntityCard;
  /** Whether he is on another order. */
  going: boolean;
  select: boolean;
}

export const fellows = (
  heroes: readonly EntityCard[],
  chosen: readonly number[],
  byRank: (a: EntityCard, b: EntityCard) => number,
): Fellow[] =>
  heroes
    .filter(({ isTryUse }) => !isTryUse)
    .map((card) => ({
      card,
      going: GlobalRef.s_RandYuanZheng.OnWayFellow.includes(card.OId),
      select: chosen.includes(card.OId),
    }))
    .sort((one, other) => Number(one.going) - Number(other.going) || byRank(one.card, other.card));
