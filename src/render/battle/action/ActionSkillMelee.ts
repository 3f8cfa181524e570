/** Melee skill that runs to the targets one by one. */

import type { pbSkillEffectTarget } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { ActionSkill } from './ActionSkill';

export class ActionSkillMelee extends ActionSkill {
  protected override RunDetail() {
    const { infectionHit, infectionDelay } = this.SkillLB;
    const gaps = StrUtils.GetNumArr(StrUtils.isEmpty(infectionDelay) ? '' : infectionDelay, '|');
    const isCast = !this.effects.length || !this.effects.every((target) => this.isSpared(target));
    let last = isCast ? this.playUltimateWord() : 0;
    let contact = last;
    let hasStruck = false;
    // Skills without direct hits are cast on the spot.
    const isOnSpot = isCast && !this.effects.some((target) => this.isStruck(target));
    if (isOnSpot) contact = last = this.Cast(last);
    this.effects.forEach((target, order) => {
      const strikes = this.isStruck(target) && !(hasStruck && infectionHit);
      if (strikes) {
        contact = last = this.Cast(this.CMove2(last, target), last);
        this.shake(contact);
      } else if (order) last += gaps[order - 1] || 0;
      hasStruck ||= strikes;
      last = this.blow.strike(last, target, strikes || !order);
    });
    const home = this.MoveBefore(contact, last);
    this.DoEnd(Math.max(home, this.CProcessBufAfterSkill(Math.max(last, contact))));
  }

  private CMove2(delay: number, { maineffect }: pbSkillEffectTarget): number {
    const target = this.field.GetStage(maineffect!.tmpid);
    return delay + (target ? (this.GetOper()?.move2Target(target, this.SkillLB, delay) ?? 0) : 0);
  }
}
