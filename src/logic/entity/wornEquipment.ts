/** Equipment worn by the player's heroes, as sent by the server. */

import type { Takes } from '#frame/Notice';
import type { stEquipBagUpdateOrAdd, stEquipItems } from '#netData';
import type { WornEquipment as AllWorn } from '../cusCmd/adapters';
import { ItemCus } from '../cusCmd/ItemCus';
import { RecordBag } from '../data/RecordBag';
import type { OnlyId } from '../net/onlyId';
import type { EntityItem } from './EntityItem';
import { ItemUtils } from './ItemUtils';
import { makeEach } from './makeEach';

/**
 * Joins two records that separate server messages update: the pieces themselves, kept in a bag,
 * and who wears which id. Lookups combine them when asked, so wearers can be stored before their
 * pieces exist. A piece counts as worn by a hero only while that hero's list and `wearers` agree.
 */
class WornEquipment {
  readonly bag = new RecordBag();
  /** All worn pieces by object id. */
  readonly pieces: ReadonlyMap<OnlyId, EntityItem> = this.bag.items;
  /** Object ids that each hero wears. They may arrive before the pieces. */
  private readonly idsOf = new Map<number, readonly OnlyId[]>();
  private readonly wearers = new Map<OnlyId, number>();

  takes(): Takes {
    return { '3.25': this.takeAll, '3.28': this.takeOne, '3.24': this.takeWearers };
  }

  on(hero: number, slot: number): EntityItem | undefined {
    return this.of(hero)?.find(({ equipInfo }) => equipInfo?.index === slot);
  }

  /** Undefined for a hero that has never worn anything. */
  of(hero: number): EntityItem[] | undefined {
    // Lists of former wearers aren't edited. If hero 1 has [a, b] and hero 2 then gets [b],
    // `wearers` maps b to 2, which leaves hero 1 with a.
    const worn = this.idsOf.get(hero)?.filter((id) => this.wearers.get(id) === hero);
    return worn?.flatMap((id) => this.pieces.get(id) ?? []);
  }

  wearerOf(id: OnlyId): number | undefined {
    return this.pieces.has(id) ? this.wearers.get(id) : undefined;
  }

  takeOff(id: OnlyId) {
    this.bag.remove(id);
    this.wearers.delete(id);
  }

  private takeAll({ cardequips }: AllWorn) {
    this.bag.fill(makeEach(cardequips, ItemUtils.GetItemData));
  }

  private takeOne({ delitemonlyid, theitem }: stEquipBagUpdateOrAdd) {
    if (delitemonlyid) this.takeOff(delitemonlyid);
    else if (theitem) {
      const item = ItemUtils.GetItemData(ItemCus.customizeBody(theitem));
      // Copies the new values into the object taken out of the bag, so that whoever holds it sees
      // the update. `takeOff` would also forget the wearer.
      this.bag.add(Object.assign(this.bag.remove(item.i64Id) ?? item, item));
    }
  }

  /** Updates one hero, or all. */
  private takeWearers({ cardonlyid, theitems }: stEquipItems) {
    if (!cardonlyid) {
      this.idsOf.clear();
      this.wearers.clear();
    }
    for (const { cardonlyid: hero, itemonlyids } of theitems) {
      // Has to come before the new entries, or pieces that the hero keeps would lose their wearer.
      for (const { i64Id } of this.of(hero) ?? []) this.wearers.delete(i64Id);
      this.idsOf.set(hero, itemonlyids);
      for (const id of itemonlyids) this.wearers.set(id, hero);
    }
  }
}

export const wornEquipment = new WornEquipment();
