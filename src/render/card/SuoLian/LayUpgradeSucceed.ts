/** Celebrates a skill that an SSS hero has learned by breaking a limit. */

import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { limitOf } from '#logic/entity/limits';
import { resPath } from '#logic/loader/resTypes';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { Celebration } from '../Celebration';

/**
 * Opens on a card id and takes the skill to show from the hero's present upLev. The card must
 * therefore hold its new level before the window is drawn, or an earlier skill is shown.
 */
export class LayUpgradeSucceed extends Celebration<Views['herolianjie6'], number> {
  protected readonly light = ['11378', 'texiao1', 'texiao2'] as const;

  constructor() {
    super(view('herolianjie6'));
  }

  override Draw() {
    super.Draw();
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPSTAR);
    const hero = CardUtils.getCard(this.m_Data!);
    const level = hero && limitOf(hero, hero.upLev);
    // Without a card or a limit for its level, the icon and text stay as they were, though the
    // celebration and the sound have already started.
    if (!level) return;
    const { skillIcon, SkillHtml } = this.uiView!;
    skillIcon.skin = resPath('icon', `${level.icon}.png`);
    SkillHtml.innerHTML = StrUtils.FmtHtm(level.desc1, CommonColor.CC_Brown_L1, 26);
  }
}
