/** The player's bag. Use `goods.ts` to add and remove items. */

import { CmnTable } from '#logic/tables/CmnTable';
import type { stItem } from '#netData';
import { ofPlayer, type Player } from '../feature';
import { changesIn } from '../singles';

/** Containers in messages. */
const BAG = 3;
const VAULT = 2;
/** Item type of equipment, which doesn't stack. */
const EQUIPMENT = 1;

/** Fields that are 0 or empty are omitted. */
export type Item = Pick<stItem, 'i64ItemID' | 'dwBaseID' | 'dwCount'> & Partial<stItem>;

/**
 * Runs with the earlier state, if there is one, and passes both item lists on to `tell`.
 */
export const bag = ofPlayer('bag', { items: [] as Item[] }, (player, { items }, before) => {
  tell(player, BAG, items, before?.items);
});

/** Storage for items the player doesn't need at the moment. */
export const vault = ofPlayer('vault', { items: [] as Item[] }, (player, { items }, before) => {
  tell(player, VAULT, items, before?.items);
});

/**
 * Without an earlier state the whole container is sent in 3.3. Otherwise only differences go out,
 * matched by `i64ItemID`: 3.1 for each item gone and 3.2 for each changed one.
 */
function tell(player: Player, btPosition: number, items: Item[], before?: Item[]) {
  if (!before) {
    player.send('3.3', { btPosition, items });
    return;
  }
  const { changed, gone } = changesIn(items, before, ({ i64ItemID }) => i64ItemID);
  for (const { i64ItemID } of gone) player.send('3.1', { btPosition, i64Id: i64ItemID });
  for (const item of changed) player.send('3.2', { btPosition, item });
}

export function countItems(player: Player, id: number, place = bag): number {
  const stacks = place(player).items.filter(({ dwBaseID }) => dwBaseID === id);
  return stacks.reduce((count, { dwCount }) => count + dwCount, 0);
}

/**
 * Three pieces of equipment become three entries with a `dwCount` of 3 / 3 = 1, each with its own
 * id. Three of anything else enlarge the existing stack, or start a single one of 3. An id missing
 * from the table counts as stackable.
 */
export function addItems(player: Player, id: number, count: number) {
  const { items } = bag(player);
  const isEquipment = CmnTable.GetItemLB(id)?.type === EQUIPMENT;
  const stack = isEquipment ? undefined : items.find(({ dwBaseID }) => dwBaseID === id);
  if (stack) {
    stack.dwCount += count;
    return;
  }
  const stacks = isEquipment ? count : 1;
  for (let i = 0; i < stacks; i++) {
    const i64ItemID = player.world.newId();
    items.push({ i64ItemID, dwBaseID: id, dwCount: count / stacks, btLocation: BAG });
  }
}

/** The player must have this many. */
export function removeItems(player: Player, id: number, count: number, place = bag) {
  const owned = place(player);
  let left = count;
  // Takes from the stacks in order until nothing is left to take. Removing 7 from stacks of 5 and
  // 4 takes 5, then 2, and leaves 0 and 2.
  for (const item of owned.items) {
    if (item.dwBaseID !== id) continue;
    const taken = Math.min(item.dwCount, left);
    item.dwCount -= taken;
    left -= taken;
  }
  // Emptied stacks are dropped, so `tell` can report them as gone rather than changed.
  owned.items = owned.items.filter(({ dwCount }) => dwCount > 0);
}
