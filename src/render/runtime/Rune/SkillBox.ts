/** Name of a skill in the colour of its quality. A tap opens its description. */

import { classOf } from '#classes';
import { Box, type Label } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import { StrUtils } from '#utils/StrUtils';
import { endOf } from '../abi/AbiRow';

/** Space between the name, its level and the mark of a new skill, in px. */
const GAP = 5;

export class SkillBox extends Box {
  created() {
    this.on('click', this, this.openTip);
  }

  protected override showData(skill: (EntitySkill & { isNew?: boolean }) | null) {
    const row = skill?.baseInfo;
    this.visible = !!row;
    if (!row) return;
    const name = this.getChildByName<Label>('name')!;
    name.text = `[${row.name}]`;
    name.color = QualityDefine.GetColorBigIn(row.quality);
    const level = this.getChildByName<Label>('lev');
    if (level) {
      level.text = StrUtils.ToLev(row.level);
      level.x = endOf(name) + GAP;
    }
    this.fillChildren({ imgNew: { visible: !!skill.isNew, x: endOf(level ?? name) + GAP } });
  }

  private openTip() {
    classOf('SkillTips').getMe().open(this.dataSource);
  }
}
