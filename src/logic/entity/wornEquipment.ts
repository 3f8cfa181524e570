/** Equipment worn by the player's heroes, as sent by the server. */

import type { Takes } from '#frame/Notice';
import type { stEquipBagUpdateOrAdd, stEquipItems } from '#netData';
import type { WornEquipment as AllWorn } from '../cusCmd/adapters';
import { ItemCus } from '../cusCmd/ItemCus';
import type { OnlyId } from '../net/onlyId';
import type { EntityItem } from './EntityItem';
import { ItemUtils } from './ItemUtils';

class WornEquipment {
  /** All worn pieces by object id. */
  readonly pieces = new Map<OnlyId, EntityItem>();
  /** Object ids of worn pieces, by hero and slot. */
  private readonly slots = new Map<number, Map<number, OnlyId>>();
  private readonly wearers = new Map<OnlyId, number>();

  takes(): Takes {
    return { '3.25': this.takeAll, '3.28': this.takeOne, '3.24': this.takeWearers };
  }

  on(hero: number, slot: number): EntityItem | undefined {
    const id = this.slots.get(hero)?.get(slot);
    return id === undefined ? undefined : this.pieces.get(id);
  }

  /** Undefined for a hero that has never worn anything. */
  of(hero: number): EntityItem[] | undefined {
    const slots = this.slots.get(hero);
    return slots && [...slots.values()].flatMap((id) => this.pieces.get(id) ?? []);
  }

  wearerOf(id: OnlyId): number | undefined {
    return this.wearers.get(id);
  }

  takeOff(id: OnlyId) {
    this.pieces.delete(id);
    this.wearers.delete(id);
  }

  private takeAll({ cardequips }: AllWorn) {
    this.pieces.clear();
    for (const item of cardequips) this.pieces.set(item.i64Id, ItemUtils.GetItemData(item));
  }

  private takeOne({ delitemonlyid, theitem }: stEquipBagUpdateOrAdd) {
    if (delitemonlyid) this.takeOff(delitemonlyid);
    else if (theitem) {
      const item = ItemUtils.GetItemData(ItemCus.customizeBody(theitem));
      this.pieces.set(item.i64Id, item);
    }
  }

  /** Updates one hero, or all. */
  private takeWearers({ cardonlyid, theitems }: stEquipItems) {
    if (!cardonlyid) {
      this.slots.clear();
      this.wearers.clear();
    }
    for (const { cardonlyid: hero, itemonlyids } of theitems) {
      const slots = new Map<number, OnlyId>();
      for (const id of itemonlyids) {
        const slot = this.pieces.get(id)?.equipInfo?.index;
        if (slot === undefined) continue;
        slots.set(slot, id);
        this.wearers.set(id, hero);
      }
      this.slots.set(hero, slots);
    }
  }
}

export const wornEquipment = new WornEquipment();
