/** A beast's skill. A locked one shows the required grade. */

import { StrUtils } from '#utils/StrUtils';
import { RTGridSkill, type Skill } from './RTGridSkill';

export type ShownBeastSkill = Skill & { from: number };

export class BeastSkillCell extends RTGridSkill {
  protected override showData(skill: ShownBeastSkill | null) {
    super.showData(skill);
    if (skill) this.fillChildren({ labFrom: skill.act ? '' : StrUtils.ToGrade(skill.from) });
  }
}
