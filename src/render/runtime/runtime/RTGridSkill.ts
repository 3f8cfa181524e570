/** A skill; pale and with a lock if it isn't learned yet. */

import { classOf } from '#classes';
import { Box } from '#engine';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';

export type Skill = Pick<EntitySkill, 'baseInfo' | 'act'>;

export class RTGridSkill extends Box {
  created() {
    this.getChildByName('icon')?.on('click', this, this.openTip);
  }

  protected override showData(skill: Skill | null) {
    this.visible = !!skill?.baseInfo;
    if (!skill?.baseInfo) return;
    const { baseInfo, act } = skill;
    const { resID, level, name } = baseInfo;
    // Scenes with level marks use a picture that leaves space for them.
    const file = this.getChildByName('lev1') ? `1${resID}` : resID;
    this.fillChildren({
      icon: { skin: resPath('icon', file), alpha: act ? 1 : 0.5 },
      level: StrUtils.ToLev(level),
      name,
      lock: { visible: !act },
      lev1: { visible: act },
      lev2: { visible: act && level >= 2 },
      lev3: { visible: act && level >= 3 },
    });
  }

  private openTip() {
    classOf('SkillTips').getMe().open(this.dataSource);
  }
}
