/** A lord casts from behind his side: he stands in no place, so only his skill's name and its effects are seen. */

import { ActionSkill } from './ActionSkill';

export class ActionLord extends ActionSkill {
  protected override RunDetail() {
    const announced = this.field.lords.cast(this.actionObj.tmpid, this.SkillLB.castWord);
    const struck = this.BeHitted(announced);
    this.DoEnd(this.CProcessBufAfterSkill(struck));
  }

  protected override end() {
    this.field.lords.rest(this.actionObj.tmpid);
    super.end();
  }
}
