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

function sell(player: Player, id: Item['i64ItemID'], count: number) {
  if (count < 1) refuse(TOO_FEW);
  const template = isFragment(Number(id)) ? Number(id) : takeOut(player, id, count);
  if (template === Number(id)) take(player, [[template, count]], TOO_FEW);
  const price = priceOf(CmnTable.GetItemLB(template)!);
  if (!price.length) refuse(CANNOT_BE_SOLD);
  did(player, Deed.SALE, count);
  give(player, multiplied(price, count));
}

/**
 * Takes items from a stack in the bag, refunds what was spent on them, and returns their template.
 */
function takeOut(player: Player, id: Item['i64ItemID'], count: number): number {
  const owned = bag(player);
  const item = owned.items.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(NO_SUCH_ITEM);
  if (count > item.dwCount) refuse(TOO_FEW);
  item.dwCount -= count;
  owned.items = owned.items.filter(({ dwCount }) => dwCount > 0);
  give(player, refundOf({ ...item, level: item.intenlev ?? 0 }));
  return item.dwBaseID;
}

export const feature: Feature = {
  requests: {
    '3.105'(player, { itemOnlyIds, deletenum }) {
      itemOnlyIds.forEach((id, at) => {
        sell(player, id, deletenum[at] ?? 0);
      });
      return { code: 0, deleteitems: itemOnlyIds, erritems: deletenum };
    },
  },
};
