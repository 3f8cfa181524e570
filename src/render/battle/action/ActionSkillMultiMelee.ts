/** Melee skill that runs up to the targets once and strikes them all. */

import type { RTFightStage } from '../runtime/RTFightStage';
import { ActionSkill } from './ActionSkill';

export class ActionSkillMultiMelee extends ActionSkill {
  protected override RunDetail() {
    const announced = this.playUltimateWord();
    const contact = this.Cast(this.checkMove2CastSkill(announced), announced);
    const struck = this.BeHitted(contact);
    const home = this.MoveBefore(contact, struck);
    this.DoEnd(Math.max(home, this.CProcessBufAfterSkill(struck)));
  }

  private checkMove2CastSkill(delay: number): number {
    const { foremost } = this;
    const actor = this.GetOper();
    if (!foremost || !actor || foremost.isFoe === actor.isFoe) return delay;
    return delay + actor.move2Target(foremost, this.SkillLB, delay);
  }

  /**
   * The target closest to the middle of the front, where places are numbered from. The attacker
   * hides nobody there.
   */
  private get foremost(): RTFightStage | undefined {
    return [...this.targets].sort((a, b) => a.index - b.index)[0];
  }
}
