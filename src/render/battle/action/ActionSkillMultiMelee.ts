/** Runs into the midst of the targets and strikes them all. */

import { ActionSkill } from './ActionSkill';

export class ActionSkillMultiMelee extends ActionSkill {
  protected override RunDetail() {
    const announced = this.playUltimateWord();
    const contact = this.Cast(this.checkMove2CastSkill(announced));
    const struck = this.BeHitted(contact);
    const home = this.MoveBefore(contact, struck);
    this.DoEnd(Math.max(home, this.CProcessBufAfterSkill(struck)));
  }

  private checkMove2CastSkill(delay: number): number {
    const middle = this.GetAoeCenTar();
    const actor = this.GetOper();
    if (!middle || !actor || middle.isFoe === actor.isFoe) return delay;
    return delay + actor.move2Target(middle, this.SkillLB, delay);
  }
}
