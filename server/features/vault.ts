/** Moves items between the bag and the vault, whole stacks or parts of them. */

import { CmnTable } from '#logic/tables/CmnTable';
import type { pbChangeItem } from '#netData';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { bag, type Item, vault } from '../player/bag';

const MAX_IN_VAULT = 200;

/** Error codes of storing items and taking them back. */
const VAULT_IS_FULL = 1;
const STORED = { missing: 4, tooFew: 6 };
const GIVEN_BACK = { missing: 4, tooFew: 5 };

/**
 * Moves part or all of one stack between two lists. It joins a stack of the same kind if the item
 * can be heaped, and otherwise becomes an entry of its own.
 */
function move(
  player: Player,
  from: { items: Item[] },
  to: { items: Item[] },
  { i64id, itemnum }: pbChangeItem,
  codes: { missing: number; tooFew: number },
) {
  const heap = from.items.find(({ i64ItemID }) => i64ItemID === i64id) ?? refuse(codes.missing);
  if (itemnum < 1 || itemnum > heap.dwCount) refuse(codes.tooFew);
  heap.dwCount -= itemnum;
  // Drops the stack if nothing is left. `heap` still refers to it below, where its count of 0
  // shows that all was moved.
  from.items = from.items.filter(({ dwCount }) => dwCount > 0);
  const isHeaped = CmnTable.GetItemLB(heap.dwBaseID)!.overlapCount > 1;
  const alike = isHeaped && to.items.find(({ dwBaseID }) => dwBaseID === heap.dwBaseID);
  if (alike) alike.dwCount += itemnum;
  else {
    // A whole stack keeps its id. After moving 4 of 10, the remaining 6 keep it and the 4 need a
    // new one.
    const i64ItemID = heap.dwCount ? player.world.newId() : heap.i64ItemID;
    to.items.push({ ...heap, i64ItemID, dwCount: itemnum });
  }
}

export const feature: Feature = {
  requests: {
    '3.8': answeredBy(
      '3.8',
      (thecode, { items }) => ({ thecode, items }),
      (player, { items }) => {
        const stored = vault(player);
        for (const one of items) move(player, bag(player), stored, one, STORED);
        // Counts entries, not single items, after the whole list has moved; what joined existing
        // stacks takes no room.
        if (stored.items.length > MAX_IN_VAULT) refuse(VAULT_IS_FULL);
        return { items };
      },
    ),

    '3.29': answeredBy(
      '3.29',
      (thecode, { items }) => ({ thecode, items }),
      (player, { items }) => {
        for (const one of items) move(player, vault(player), bag(player), one, GIVEN_BACK);
        return { items };
      },
    ),
  },
};
