/**
 * A lord casts a skill from behind his side. Lords have no figure on the field, so only the skill's
 * name, effects and sounds are played.
 */

import { ActionSkill } from './ActionSkill';

export class ActionLord extends ActionSkill {
  protected override RunDetail() {
    const { lords, spotlight } = this.field;
    const { tmpid } = this.actionObj;
    const announced = lords.cast(tmpid, this.SkillLB.castWord);
    spotlight.playSkillSound(this.SkillLB, 0);
    for (const place of this.burstsAt()) this.DoBaoZha(announced, place);
    const struck = this.BeHitted(announced);
    this.DoEnd(this.CProcessBufAfterSkill(struck));
  }

  protected override end() {
    this.field.lords.rest(this.actionObj.tmpid);
    super.end();
  }
}
