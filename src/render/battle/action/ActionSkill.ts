/** Base of all actions that cast a skill. Subclasses determine the sequence. */

import type { Node } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import type { pbSkillEffectTarget } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import type { FProcMgr } from '../FProcMgr';
import type { FightAction } from '../fightRecord';
import type { RTFightStage } from '../runtime/RTFightStage';
import { ActionUtils } from './ActionUtils';
import { Blow, isInjury, isStruckBack } from './Blow';

type Skill = Row<'jineng_cp'>;

/** Great skills are recognized by the `typeName` of their row: rage skills and immortal arts. */
const GREAT = ['怒气技能', '仙术'];
/** Up to this many targets, large hit effects don't overlap. */
const FEW = 2;
/** Delay between the targets of an area skill. */
const APART_MS = 60;
/** Pause after a blow before the next action. */
const SEEN_MS = 350;

export abstract class ActionSkill extends ActionUtils {
  protected readonly blow: Blow;
  protected readonly isGreat: boolean;

  constructor(
    field: FProcMgr,
    action: FightAction,
    readonly SkillLB: Skill,
  ) {
    super(field, action);
    this.isGreat = GREAT.includes(SkillLB.typeName);
    const isWide = this.effects.length > FEW;
    this.blow = new Blow(field, SkillLB, this.GetOper(), this.isGreat, isWide);
  }

  /** The skill's effects on each target, from the record. */
  protected get effects(): readonly pbSkillEffectTarget[] {
    return this.actionObj.castskills!.targets;
  }

  override get targets(): readonly RTFightStage[] {
    return this.placesOf(this.effects);
  }
  private placesOf(effects: readonly pbSkillEffectTarget[]): readonly RTFightStage[] {
    return effects.flatMap(({ maineffect }) => this.field.GetStage(maineffect?.tmpid ?? 0) ?? []);
  }

  override get isVeiled(): boolean {
    return !!this.SkillLB.hilightCrets;
  }

  // ---- phases of a cast -------------------------------------------------------------------------

  protected playUltimateWord(): number {
    const actor = this.GetOper();
    return actor ? this.field.spotlight.ultimate(actor, this.SkillLB.ultimateWord) : 0;
  }

  /**
   * Plays the cast up to the contact, when the blow lands or the missile leaves. Skills without a
   * cast motion strike out of the leap to the target, so their cast begins when that does, at
   * `leaps`.
   */
  protected Cast(delay: number, leaps = delay): number {
    const { SkillLB: skill } = this;
    const actor = this.GetOper();
    if (!actor?.cret) return delay;
    const contact = delay + actor.lengthOf(skill.castMotion);
    const begins = StrUtils.isEmpty(skill.castMotion) ? leaps : delay;
    this.TimeRun(begins, this.begin, actor);
    this.TimeRun(contact, this.swingOn, actor);
    this.field.spotlight.playSkillSound(skill, begins);
    for (const place of this.burstsAt()) this.DoBaoZha(contact, place);
    return contact;
  }

  private begin(actor: RTFightStage) {
    const { castMotion, castWord, castEff, fullScreenEff } = this.SkillLB;
    if (!actor.cret) return;
    actor.setEnergy(this.actionObj.xsenergyfinal);
    if (!StrUtils.isEmpty(castMotion)) actor.model!.MoveAPlay(false, castMotion, true, true);
    this.field.spotlight.DrawFlyWStr(actor, castWord);
    for (const effect of listOf(castEff)) this.playAtActor(actor, effect);
    for (const effect of listOf(fullScreenEff)) this.playOverAll(actor, effect);
  }

  private swingOn(actor: RTFightStage) {
    const { castMotion, moveMotion } = this.SkillLB;
    actor.swingOn(StrUtils.isEmpty(castMotion) ? moveMotion : castMotion);
    this.field.spotlight.fadeWord();
  }

  private playAtActor(actor: RTFightStage, [id, x = 0, y = 0, layer = -1]: number[]) {
    const box = this.field.fighters.layer(actor, layer);
    const effect = EffUtils.playSkRtEff(box ?? actor.ground, id);
    if (!box) actor.ground.addChildAt(effect, 0);
    this.place(effect, actor, x, y);
  }

  /**
   * Plays an effect in the middle of the battlefield, facing the other side and scaled like the
   * fighters.
   */
  private playOverAll(actor: RTFightStage, [id, x = 0, y = 0, layer = 3]: number[]) {
    const box = this.field.fighters.layer(actor, layer) ?? this.field.view!.boxHighEffLayer;
    const { grown, isFoe } = actor;
    const across = isFoe ? -grown : grown;
    const effect = EffUtils.playSkRtEff(box, id);
    effect.pos(box.width / 2 + x * across, box.height / 2 + y * grown).scale(across, grown);
  }

  /** Moves an effect to a fighter's position, whatever its layer. */
  protected place(effect: Node, place: RTFightStage, x: number, y: number) {
    const { x: atX, y: atY } = place.pointOn(effect.parent!, x, y);
    effect.pos(atX, atY);
    if (effect.parent === place.ground) return;
    effect.scale(place.isFoe ? -place.grown : place.grown, place.grown);
  }

  /**
   * Strikes all targets, first by the caster and then by the twin if there is one. Returns the time
   * of the last blow.
   */
  protected BeHitted(delay: number): number {
    this.shake(delay);
    const again = this.firstStruckAgain;
    const last = this.strikeAll(delay, this.effects.slice(0, again));
    const actor = this.GetOper();
    if (again === undefined || !actor) return last;
    this.TimeRun(delay, this.sendTwin, actor);
    const contact = delay + actor.lengthOf(this.SkillLB.castMotion);
    return Math.max(last, this.strikeAll(contact, this.effects.slice(again)));
  }

  private sendTwin(actor: RTFightStage) {
    actor.sendTwin(this.SkillLB.castMotion);
  }

  /** Strikes the targets in quick succession. */
  private strikeAll(delay: number, targets: readonly pbSkillEffectTarget[]): number {
    const ends = targets.map((target, order) =>
      this.blow.strike(delay + order * APART_MS, target, !order),
    );
    return Math.max(delay, ...ends);
  }

  /**
   * Index of the first effect that hits a target for the second time: from there on the twin
   * strikes.
   */
  private get firstStruckAgain(): number | undefined {
    const struck = this.effects.map(({ maineffect }) =>
      maineffect?.damagemask ? maineffect.tmpid : undefined,
    );
    const again = struck.findIndex((id, at) => id !== undefined && struck.indexOf(id) < at);
    return again < 0 ? undefined : again;
  }

  /** Shakes the camera when a blow lands, not when a missile leaves. */
  protected shake(contact: number) {
    const { isplayerteam } = this.field.GetCard(this.actionObj.tmpid) ?? {};
    this.field.spotlight.Shake(this.SkillLB, contact, !isplayerteam);
  }

  /**
   * Applies the caster's own changes, which follow everything that the skill brings back to him,
   * and adds a short pause.
   */
  protected CProcessBufAfterSkill(delay: number): number {
    const after = this.changeSelf(Math.max(delay, this.blow.lastOn(this.actionObj.tmpid)));
    return after + SEEN_MS + (this.isBeforeRound ? 0 : this.SkillLB.finishOffT || 0);
  }

  /**
   * Sends the caster home at the contact. After several strokes or counterattacks, he leaves when
   * the last one has landed.
   */
  protected MoveBefore(contact: number, last: number): number {
    const isAnswered = this.effects.some((one) => one.specialeffects?.some(isStruckBack));
    const leaves = isAnswered || !StrUtils.isEmpty(this.SkillLB.dotDmgs) ? last : contact;
    return leaves + (this.GetOper()?.MoveBefore(leaves) ?? 0);
  }

  // ---- explosions -------------------------------------------------------------------------------

  /** Places where the skill's explosion is played: each target, or once in the middle. */
  protected burstsAt(): readonly RTFightStage[] {
    const { explodeEff, aoeType, explodeOnTarget } = this.SkillLB;
    if (StrUtils.isEmpty(explodeEff)) return [];
    if (!aoeType || explodeOnTarget) {
      return this.placesOf(this.effects.filter((target) => !this.isSpared(target)));
    }
    const middle = this.GetAoeCenTar();
    return middle ? [middle] : [];
  }

  protected DoBaoZha(delay: number, place: RTFightStage) {
    this.TimeRun(delay + (this.SkillLB.explodeDelay || 0), this.explode, place);
  }

  private explode(place: RTFightStage) {
    const { boxHighEffLayer } = this.field.view!;
    for (const [id, x = 0, y = 0] of listOf(this.SkillLB.explodeEff)) {
      this.place(EffUtils.playSkRtEff(boxHighEffLayer, id), place, x, y);
    }
  }

  /** The target closest to the middle of all targets. */
  protected GetAoeCenTar(): RTFightStage | undefined {
    const { targets } = this;
    const middle = targets.reduce((sum, { y }) => sum + y, 0) / targets.length;
    const distance = ({ x, y }: RTFightStage) => Math.abs(y - middle) + Math.abs(x - 375) / 10;
    return [...targets].sort((a, b) => distance(a) - distance(b))[0];
  }

  /** Whether the skill hits a target directly, rather than by a side effect. */
  protected isStruck({ maineffect }: pbSkillEffectTarget): boolean {
    const SPLASH = 8;
    return !!maineffect && isInjury(maineffect) && maineffect.effecttype !== SPLASH;
  }

  /** Whether a harmful skill heals the target instead. Then only the result is shown. */
  protected isSpared({ maineffect }: pbSkillEffectTarget): boolean {
    return !this.SkillLB.isPositive && (maineffect?.changehp ?? 0) > 0;
  }
}

/** Parses a list of effects, written as "id_x_y_layer" and joined by "|". */
export const listOf = (effects: string | undefined) => StrUtils.GetNumArrParm2(effects ?? '');
