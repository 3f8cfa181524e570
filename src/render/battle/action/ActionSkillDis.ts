/** Ranged skill: the caster stays in place. */

import { combatTimer, Ease, Tween } from '#engine';
import type { AniSK } from '../../eff/animate/AniSK';
import { EffUtils } from '../../eff/EffUtils';
import type { RTFightStage } from '../runtime/RTFightStage';
import { ActionSkill, listOf } from './ActionSkill';

/** Height at which missiles arrive, from the feet. */
const CHEST = -80;
/**
 * Distance from a missile's centre to its tail. Missiles start this far ahead, so that they don't
 * overlap the caster.
 */
const TAIL = 70;

export class ActionSkillDis extends ActionSkill {
  private inFlight: AniSK[] = [];

  protected override RunDetail() {
    const announced = this.playUltimateWord();
    const cast = this.Cast(announced);
    const arrived = this.FlySkill(cast);
    const struck = this.BeHitted(arrived);
    this.DoEnd(this.CProcessBufAfterSkill(struck));
  }

  /** Sends a missile to each target that is hit directly. */
  private FlySkill(delay: number): number {
    const { flyEff, flyT, flyEffDelay } = this.SkillLB;
    const missiles = listOf(flyEff);
    if (!missiles.length) return delay;
    const leaves = delay + (flyEffDelay || 0);
    const arrives = leaves + (flyT || 0);
    for (const target of this.effects.filter((one) => this.isStruck(one))) {
      const place = this.field.GetStage(target.maineffect!.tmpid);
      if (place) this.TimeRun(leaves, this.fly, place, missiles);
    }
    // Missiles arrive just before the blows: the clock freezes at the contact, and none should hang
    // in the air then.
    this.TimeRun(arrives, this.arrive);
    return arrives;
  }

  private fly(target: RTFightStage, missiles: number[][]) {
    const actor = this.GetOper();
    const layer = this.field.view!.boxHighEffLayer;
    if (!actor?.cret) return;
    const tail = TAIL * actor.grown;
    for (const [id, x = 0, y = 0] of missiles) {
      const missile = EffUtils.playSkRtEff(layer, id, 'texiao', true);
      const from = actor.pointOn(layer, x, y);
      const to = target.pointOn(layer, 0, CHEST);
      const angle = Math.atan2(to.y - from.y, to.x - from.x);
      missile.pos(from.x + tail * Math.cos(angle), from.y + tail * Math.sin(angle));
      missile.rotation = (angle * 180) / Math.PI;
      missile.scale(actor.grown);
      this.inFlight.push(missile);
      const ms = this.SkillLB.flyT || 0;
      Tween.to(missile, to as never, ms, { clock: combatTimer, ease: Ease.linear });
    }
  }

  private arrive() {
    for (const missile of this.inFlight) missile.destroy();
    this.inFlight = [];
  }
}
