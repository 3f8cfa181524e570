/** A hero's treasure slot: the worn treasure, or a shadow of the one he can activate. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { CardEquipGrid, type EquipSlot } from '../../runtime/runtime/CardEquipGrid';
import { heroAtHand } from '../heroAtHand';
import { TipLingBao } from './TipLingBao';
import { canUp, ownOf } from './treasureWork';

export interface TreasureSlot extends EquipSlot {
  /** Required stars and world level. */
  star: number;
  worldLev: number;
  /** Level for a preview. */
  param1?: number;
}

export class JewelEquipGrid extends CardEquipGrid {
  static readonly canUp = canUp;

  /** Whether the hero has no treasure and can activate his own. */
  static tipJiHuo(hero: EntityCard | undefined, worn?: EntityItem, treasure?: EntityItem): boolean {
    if (!hero || worn) return false;
    // A caller that already has the hero's own treasure passes it and spares the lookup. With next
    // false, canUp tests the step of the treasure's current level, which for an unworn one means
    // its activation.
    const own = treasure ?? ownOf(hero);
    return !!own && hero.Star >= GlobalRef.s_LingBaoMgr.cardStar && canUp(own, false, hero);
  }

  /**
   * The worn treasure, else the one the current hero could activate, else undefined. Set by
   * showData, then read by tipRed and tapped.
   */
  private treasure: EntityItem | undefined;
  private isShut = false;

  protected override showData(slot: TreasureSlot | null) {
    const hero = heroAtHand();
    // A slot without equipment needs a hero to derive the shadow from. This check is what allows
    // the assertion on hero in the ownOf call below.
    this.visible = !!slot && !!(slot.equip ?? hero);
    if (!slot || !this.visible) return;
    const { cardStar, worldLev } = GlobalRef.s_LingBaoMgr;
    this.treasure = slot.equip ?? ownOf(hero!);
    super.showData({ ...slot, equip: this.treasure });
    // Either shortfall shuts the slot: too few stars or too low a world level.
    this.isShut = slot.star < cardStar || slot.worldLev < worldLev;
    this.getChildByName('imgLock')!.visible = this.isShut;
    const ctn = this.getChildByName('ctn')!;
    ctn.gray = this.isShut;
    ctn.alpha = slot.equip ? 1 : 0.6;
    // Comes last because the red dot depends on both treasure and isShut.
    this.ChkRD();
  }

  get tipRed(): boolean {
    const slot = this.slot as TreasureSlot | null;
    return JewelEquipGrid.tipJiHuo(heroAtHand(), slot?.equip, this.treasure);
  }
  override ChkRD(force = false) {
    // With force the dot shows even on a shut slot; otherwise a shut slot has none.
    this.getChildByName('tip')!.visible = force || (this.tipRed && !this.isShut);
  }

  protected override tapped() {
    const { param1, cardid } = (this.slot ?? {}) as Partial<TreasureSlot>;
    if (!this.treasure) return super.tapped();
    const tip = TipLingBao.getMe();
    // Without param1 the real item opens with its actions. Any given level, 0 included, opens a
    // preview without them, built from the base id, level and hero template.
    if (param1 === undefined) tip.Open(this.treasure, true);
    else tip.Open({ dwBaseId: this.treasure.dwBaseId, param1, cardid }, false);
  }
}
