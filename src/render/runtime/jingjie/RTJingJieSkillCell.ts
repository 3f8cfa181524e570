/** A skill slot of the realm, with the selected variant. */

import { Box } from '#engine';
import type { SkillSlot } from '#logic/entity/realm';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { MgrJJSkillChange } from '../../card/jingjie/MgrJJSkillChange';

const OPENS_AT = 102279;

export class RTJingJieSkillCell extends Box {
  private slot: SkillSlot | null = null;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(slot: SkillSlot | null) {
    // Stored before the check below, so a tap works with the latest slot even if it has no variant
    // to draw, and a null slot makes taps do nothing.
    this.slot = slot;
    // The slot holds its variants in jnP, and selectIndex picks the one whose icon is shown.
    const skill = slot?.jnP[slot.selectIndex]?.skill;
    if (!slot || !skill) return;
    const { isGot, nLv } = slot;
    // A slot that isn't owned yet is grey and locked, and names the level nLv at which it opens.
    this.fillChildren({
      imgSkill: { skin: resPath('icon', skill.resID), gray: !isGot },
      lock: { visible: !isGot },
      shuaxin: { visible: isGot },
      disableText: isGot ? '' : LT(OPENS_AT, [nLv]),
    });
  }

  private tapped() {
    if (this.slot) MgrJJSkillChange.getMe().openLay(this.slot);
  }
}
