/** Buys items back from players, or melts those that have no price. */

import { priceOf, refundOf } from '#logic/entity/sale';
import { CmnTable } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { type Feature, type Player, refuse } from '../feature';
import { give, take } from '../goods';
import { bag, type Item } from '../player/bag';
import { isFragment } from './fragments';

/** Error codes. */
const NO_SUCH_ITEM = 1;
const CANNOT_BE_SOLD = 4;
const TOO_FEW = 6;

type Sold = Pick<Item, 'dwBaseID' | 'dwCount'> & Partial<Item>;

/**
 * Takes items from a stack in the bag, or fragments of a hero, which are sold by their template.
 */
function takeOut(player: Player, id: Item['i64ItemID'], count: number): Sold {
  if (count < 1) refuse(TOO_FEW);
  if (isFragment(Number(id))) {
    take(player, [[Number(id), count]], TOO_FEW);
    return { dwBaseID: Number(id), dwCount: count };
  }
  const owned = bag(player);
  const item = owned.items.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(NO_SUCH_ITEM);
  if (count > item.dwCount) refuse(TOO_FEW);
  item.dwCount -= count;
  owned.items = owned.items.filter(({ dwCount }) => dwCount > 0);
  return { ...item, dwCount: count };
}

/** Pays the price, and refunds what was spent on the items. */
function pay(player: Player, sold: Sold) {
  const price = priceOf(CmnTable.GetItemLB(sold.dwBaseID)!);
  if (!price.length) refuse(CANNOT_BE_SOLD);
  did(player, Deed.SALE, sold.dwCount);
  give(player, refundOf({ ...sold, level: sold.intenlev ?? 0 }));
  give(player, multiplied(price, sold.dwCount));
}

export const feature: Feature = {
  requests: {
    '3.105'(player, { itemOnlyIds, deletenum }) {
      const sold = itemOnlyIds.map((id, at) => takeOut(player, id, deletenum[at] ?? 0));
      for (const one of sold) pay(player, one);
      return { code: 0, deleteitems: itemOnlyIds, erritems: deletenum };
    },
  },
};
