/**
 * An equipment slot of a hero. A tap opens the worn piece or, if the slot is empty, the pieces to
 * choose from. A red dot marks that the bag contains a better one.
 */

import { classOf } from '#classes';
import { Box, type Image, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { starsFor } from '#logic/entity/leaderPlaces';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { SLOTS } from '../../item/MgrHeroEquip';
import { TipMsg } from '../../tips/TipMsg';

export interface EquipSlot {
  index: number;
  equip?: EntityItem | undefined;
  /** The hero's template; undefined if an empty slot can't be filled. */
  cardid?: number;
}

/** Pictures of empty slots, by index. */
const shapes: Record<number, string> = {
  0: 'sword',
  1: 'armour',
  2: 'boots',
  3: 'helmet',
  4: 'treasure',
  6: 'tiara',
  7: 'cape',
  8: 'belt',
  9: 'boots',
};
const NEEDS_STARS = 200877;

export class CardEquipGrid extends Box {
  private icon: IconGrid | undefined;
  /** The previous data: a piece that the same hero has just put on pops in. */
  private before: EquipSlot | null = null;

  created() {
    this.on('click', this, this.tapped);
  }

  get slot(): EquipSlot | null {
    return this.dataSource;
  }

  protected override showData(slot: EquipSlot | null) {
    const worn = slot?.equip;
    const index = slot?.index ?? 0;
    const shape = this.getChildByName<Image>('shape');
    if (shape) shape.skin = worn ? '' : `ui/signs/${shapes[index]}.png`;
    const lock = this.getChildByName('lock');
    if (lock) lock.visible = !worn && GlobalRef.s_CEquipMgr.isLocked(index);
    if (worn) {
      const { before } = this;
      const aniPlay = before?.cardid === slot.cardid && before?.equip?.i64Id !== worn.i64Id;
      const shown = Object.assign(worn, { aniPlay });
      this.icon = refreshIcon(this.getChildByName<Node>('ctn')!, this.icon, shown);
      this.icon.canOperate = false;
    }
    if (this.icon) this.icon.visible = !!worn;
    this.before = slot;
  }

  /** Shows an intermediate level while the piece's level is animated. */
  showLevel(level: number) {
    this.icon?.showLevel(level);
  }

  /**
   * Returns the best piece in the bag for this slot, if it is better than the current one and
   * doesn't break a better set.
   */
  getMaxEquip(): EntityItem | undefined {
    if (!this.slot) return undefined;
    const { equip, index, cardid: hero } = this.slot;
    const { s_CEquipMgr: equipment } = GlobalRef;
    const best = equipment.betterThan(equip, index, { hero });
    const isOfSuit = !!best && !!equip && index in SLOTS;
    const gains = !isOfSuit || equipment.betterSet(equipment.GetOidByEquip(equip.i64Id));
    return gains ? best : undefined;
  }

  /** `force` shows the dot for another reason. */
  ChkRD(force = false) {
    this.getChildByName('tip')!.visible = force || !!this.getMaxEquip();
  }

  protected tapped() {
    const { slot } = this;
    if (!slot) return;
    const { index, equip, cardid } = slot;
    const { s_CEquipMgr: equipment } = GlobalRef;
    if (equipment.isLocked(index)) TipMsg.messageLocal(NEEDS_STARS, [starsFor(index)]);
    else if (equip) classOf('TipEquips').getMe().Open(equip, false, cardid);
    else if (cardid) classOf('LayEquipChange').getMe().open({ index, cardid });
  }
}
