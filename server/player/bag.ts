/** The player's bag. `goods.ts` has the ways to put items in and take them out. */

import { CmnTable } from '#logic/tables/CmnTable';
import type { stItem } from '#netData';
import { ofPlayer, type Player } from '../feature';
import { changesIn } from '../singles';

/** The numbers of bag and vault in messages. */
const BAG = 3;
const VAULT = 2;
/** Kind of item: each piece of equipment is one of its own, all else lies in heaps. */
const EQUIPMENT = 1;

/** What is 0 or empty isn't kept. */
export type Item = Pick<stItem, 'i64ItemID' | 'dwBaseID' | 'dwCount'> & Partial<stItem>;

export const bag = ofPlayer('bag', { items: [] as Item[] }, (player, { items }, before) => {
  tell(player, BAG, items, before?.items);
});

/** Where the player puts what he doesn't need for now. */
export const vault = ofPlayer('vault', { items: [] as Item[] }, (player, { items }, before) => {
  if (before || items.length) tell(player, VAULT, items, before?.items);
});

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
  const heaps = place(player).items.filter(({ dwBaseID }) => dwBaseID === id);
  return heaps.reduce((count, { dwCount }) => count + dwCount, 0);
}

export function addItems(player: Player, id: number, count: number) {
  const { items } = bag(player);
  const isEquipment = CmnTable.GetItemLB(id)?.type === EQUIPMENT;
  const heap = isEquipment ? undefined : items.find(({ dwBaseID }) => dwBaseID === id);
  if (heap) {
    heap.dwCount += count;
    return;
  }
  const heaps = isEquipment ? count : 1;
  for (let i = 0; i < heaps; i++) {
    const i64ItemID = player.world.newId();
    items.push({ i64ItemID, dwBaseID: id, dwCount: count / heaps, btLocation: BAG });
  }
}

/** The caller has made sure that there are so many. */
export function removeItems(player: Player, id: number, count: number, place = bag) {
  const owned = place(player);
  let left = count;
  for (const item of owned.items) {
    if (item.dwBaseID !== id) continue;
    const taken = Math.min(item.dwCount, left);
    item.dwCount -= taken;
    left -= taken;
  }
  owned.items = owned.items.filter(({ dwCount }) => dwCount > 0);
}
