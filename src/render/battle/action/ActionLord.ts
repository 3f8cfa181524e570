/** A lord casts a skill from behind his side. Lights fly from him to everybody whom it concerns. */

import { ActionSkill } from './ActionSkill';

export class ActionLord extends ActionSkill {
  protected override RunDetail() {
    const { lords, spotlight } = this.field;
    const arrived = lords.cast(this.actionObj.tmpid, this.SkillLB.castWord, this.targets);
    spotlight.playSkillSound(this.SkillLB, 0);
    for (const place of this.burstsAt()) this.DoBaoZha(arrived, place);
    const struck = this.BeHitted(arrived);
    this.DoEnd(this.CProcessBufAfterSkill(struck));
  }

  protected override end() {
    this.field.lords.rest(this.actionObj.tmpid);
    super.end();
  }
}
