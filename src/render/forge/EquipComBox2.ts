/** An equipment slot of the selected hero. The piece can also be replaced here. */

import { classOf } from '#classes';
import { Box, type Image, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { divineRow } from '#logic/entity/divineWeapons';
import { resPath } from '#logic/loader/resTypes';
import { refreshIcon } from '../icon/holders';
import type { IconGrid } from '../icon/IconGrid';
import { type Place, Tab } from './places';
import { canBreakThrough, canInfuse, isWaiting } from './readiness';

/**
 * Draws one equipment slot from the Place it is given and remembers that Place, so that a tap can
 * open LayEquipChange for the same slot and hero. Both the grey icon and the ready mark depend on
 * the tab selected in s_EquipMake, so showData has to run again when that tab changes. On a filled
 * slot only btnChange opens the chooser, while an empty slot opens it wherever it is tapped.
 */
export class EquipComBox2 extends Box {
  private icon: IconGrid | undefined;
  private shown: Place | null = null;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: Place | null) {
    this.shown = place;
    if (!place) return;
    const { slot, piece } = place;
    const infuses = GlobalRef.s_EquipMake.tab === Tab.infuse;
    this.getChildByName<Image>('place')!.skin = piece ? '' : pictureOf(slot);
    if (piece) {
      this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, piece);
      this.icon.canOperate = false;
      this.icon.gray = infuses ? !divineRow(piece.dwBaseId) : !piece.szTpl;
    }
    // The field keeps the icon of an earlier piece when the slot becomes empty, so it is hidden
    // here, outside the branch above.
    if (this.icon) this.icon.visible = !!piece;
    const isReady =
      piece && (infuses ? canInfuse(piece) || canBreakThrough(piece) : isWaiting(piece));
    this.getChildByName('tip')!.visible = !!isReady;
    this.getChildByName('btnChange')!.visible = !!piece;
  }

  private tapped({ target }: PointerInput) {
    const { slot: index, piece: equip, hero } = this.shown!;
    if (equip && target.name !== 'btnChange') return;
    const { CardID: cardid, OId } = hero;
    classOf('LayEquipChange').getMe().open({ index, cardid, hero: OId, equip });
  }
}

const pictureOf = (slot: number) => resPath('uiAtlasClip', 'combine', `img_zhuangbei${slot}.png`);
