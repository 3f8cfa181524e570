/**
 * Traded items keep their level and random attributes; only gems return to the owner. Each family
 * has a bag of its own, and most items get a new id in each bag.
 */

import { BourseItemType as Type } from '#enmu/item';
import { isFreeEquipment, isUntouched, NO_SUCH_GOODS } from '#logic/entity/auction';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbAmulet, stItemForFate } from '#netData';
import { type Player, refuse } from '../../feature';
import { addItems, bag, type Item } from '../../player/bag';
import { takeOut } from '../../singles';
import { addAmulet, amulets } from '../amuletBag';
import { addFates, fates, roomForFates } from '../fateBag';
import { takeOutGem } from '../gems';
import { addOrnament, type Ornament, ornaments } from '../ornamentBag';
import { hasPendingResults } from '../ornamentWork';
import { ResultCode } from './results';

/** An item as stored in its listing, with everything that its owner's record had. */
export type Thing = Item | pbAmulet | stItemForFate | Ornament;

interface Shelf<One extends Thing> {
  /** Record type in messages. */
  type: string;
  /** Takes `count` items out of a bag, by their id there. */
  take(player: Player, id: OnlyId, count: number): One;
  put(player: Player, thing: One, count: number): void;
  isFull?(player: Player): boolean;
  /** The item's row id. */
  itemOf(thing: One): number;
  /** Creates an item in a bag and returns its id there. */
  make(player: Player, item: number): OnlyId;
}

/** Stackable items. */
const items: Shelf<Item> = {
  type: 'stItem',
  take(player, id, count) {
    const owned = bag(player);
    const heap = owned.items.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(NO_SUCH_GOODS);
    if (heap.endtime) refuse(ResultCode.isBound);
    if (heap.dwCount < count) refuse(NO_SUCH_GOODS);
    heap.dwCount -= count;
    if (heap.dwCount) return { i64ItemID: 0, dwBaseID: heap.dwBaseID, dwCount: count };
    owned.items = owned.items.filter((one) => one !== heap);
    return { ...heap, dwCount: count };
  },
  put: (player, { dwBaseID }, count) => addItems(player, dwBaseID, count),
  itemOf: ({ dwBaseID }) => dwBaseID,
  make(player, item) {
    addItems(player, item, 1);
    return bag(player).items.findLast(({ dwBaseID }) => dwBaseID === item)!.i64ItemID;
  },
};

const equipment: Shelf<Item> = {
  ...items,
  take(player, id, count) {
    const piece = items.take(player, id, count);
    if (!isFreeEquipment(piece.dwBaseID, piece.nparm)) refuse(ResultCode.isBound);
    takeOutGem(player, piece);
    return piece;
  },
  put: (player, piece) => void bag(player).items.push({ ...piece }),
};

const idOf = ({ onlyid }: { onlyid: number }) => onlyid;

const shelves = {
  [Type.Type_Item]: items,
  [Type.Type_CanPo]: items,
  [Type.Type_HornEquip]: equipment,
  [Type.Type_Amulet]: {
    type: 'pbAmulet',
    take: (player, id) => takeOut(amulets(player), [Number(id)], idOf, NO_SUCH_GOODS)[0]!,
    put(player, one) {
      const owned = amulets(player);
      owned.bag.push({ ...one, onlyid: ++owned.lastId });
    },
    itemOf: ({ baseid }) => baseid,
    make: (player, item) => addAmulet(player, item).onlyid,
  } satisfies Shelf<pbAmulet>,
  [Type.Type_Fate]: {
    type: 'stItemForFate',
    take(player, id) {
      const [fate] = takeOut(fates(player), [Number(id)], ({ onlyId }) => onlyId, NO_SUCH_GOODS);
      return isUntouched(fate!) ? fate! : refuse(ResultCode.isBound);
    },
    put: (player, { baseId }) => void addFates(player, baseId),
    isFull: (player) => roomForFates(player) < 1,
    itemOf: ({ baseId }) => baseId,
    make: (player, item) => addFates(player, item).onlyId,
  } satisfies Shelf<stItemForFate>,
  [Type.Type_Ls]: {
    type: 'pbLSEquip',
    take(player, id) {
      if (hasPendingResults(player, Number(id))) refuse(ResultCode.isBound);
      return takeOut(ornaments(player), [Number(id)], idOf, NO_SUCH_GOODS)[0]!;
    },
    put(player, one) {
      const owned = ornaments(player);
      owned.bag.push({ ...one, onlyid: ++owned.lastId });
    },
    itemOf: ({ baseid }) => baseid,
    make: (player, item) => addOrnament(player, item).onlyid,
  } satisfies Shelf<Ornament>,
};

/** How items of a family are stored; undefined for unknown families. */
export const shelfOf = (family: number): Shelf<Thing> | undefined =>
  (shelves as Record<number, Shelf<any>>)[family];
