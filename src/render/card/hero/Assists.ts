/** Skill and odds of heroes that only assist in fights. */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { assists } from '#logic/entity/assists';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { resPath } from '#logic/loader/resTypes';
import type { Taps } from '#views';
import { HeroPart } from './HeroPart';

export class Assists extends HeroPart {
  override taps(): Taps<'hero'> {
    return {
      boxStageSkill: this.openSkills,
      // The arrow looks up the window at the tap, not when the taps are collected.
      boxStageOdd: () => GlobalRef.as_oddsup.TurnOn(),
    };
  }

  override draw({ OId, Camp, Assists: [skill] }: EntityCard) {
    const { boxHundun, imgAssist } = this.view;
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
    // A hero without an id, one the player doesn't hold, gets no box even if the camp assists.
    boxHundun.visible = isOpen && !!OId && assists(Camp);
    // Only the first assist skill supplies the icon. The skin is assigned with or without one, so
    // the previous hero's icon doesn't stay.
    const row = skill && new EntitySkill(skill.skillid, skill.skilllev).readTbl().baseInfo;
    imgAssist.skin = row ? resPath('icon', row.resID) : '';
  }

  private openSkills() {
    const skills = this.panel.card!.Assists;
    // Passes on the whole list, not just the skill drawn.
    if (skills.length) classOf('LayAssistSKUp').getMe().open(skills);
    else GlobalRef.as_sktip.TurnOn();
  }
}
