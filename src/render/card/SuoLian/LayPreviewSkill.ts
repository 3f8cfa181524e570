/** The skills that an SSS hero learns by breaking limits. */

import { CardUtils } from '#logic/entity/CardUtils';
import { skillLimits } from '#logic/entity/limits';
import { resPath } from '#logic/loader/resTypes';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Opens on a card id, which must belong to a card that CardUtils can find, and turns the hero's
 * skill limits into list cells. The whole list is rebuilt at each drawing.
 */
export class LayPreviewSkill extends TipsCmn<Views['herolianjie3'], number> {
  constructor() {
    super(view('herolianjie3'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listskill, this.uiView!.imgNext);
  }

  override Draw() {
    const hero = CardUtils.getCard(this.m_Data!)!;
    // A skill is gray until the hero's upLev reaches its level: with upLev 2, the skills of levels
    // 1 and 2 are in colour and that of level 3 is gray.
    this.uiView!.listskill.array = skillLimits(hero).map(({ icon, desc, lev }) => ({
      icon: { skin: resPath('icon', `${icon}.png`), gray: hero.upLev < lev },
      html: StrUtils.FmtHtm(desc, CommonColor.CC_Brown_L1, 22),
    }));
  }
}
