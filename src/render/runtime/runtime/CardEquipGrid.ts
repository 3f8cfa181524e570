/**
 * A place for a hero's equipment. A tap shows the piece that he wears there or, in an empty place, what he could wear; a
 * red dot says that the bag has something better.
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
  /** The hero's template; without one an empty place can't be filled. */
  cardid?: number;
}

/** What lies in the empty places, by their numbers. */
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
  /** What was shown before: a piece that the same hero has just put on pops in. */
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

  /** Shows a level on the piece's way to its own. */
  showLevel(level: number) {
    this.icon?.showLevel(level);
  }

  /** The best piece in the bag for this place, if it is better than the one that he wears and breaks no better suit. */
  getMaxEquip(): EntityItem | undefined {
    if (!this.slot) return undefined;
    const { equip, index, cardid: hero } = this.slot;
    const { s_CEquipMgr: equipment } = GlobalRef;
    const best = equipment.betterThan(equip, index, { hero });
    const isOfSuit = !!best && !!equip && index in SLOTS;
    const gains = !isOfSuit || equipment.betterSet(equipment.GetOidByEquip(equip.i64Id));
    return gains ? best : undefined;
  }

  /** `force` says that there is something else to do here. */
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
