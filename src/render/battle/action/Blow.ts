/** The effect of a skill on its targets: impact, damage and statuses. */

import { combatTimer } from '#engine';
import { BattleDmgDefine as Dmg, BattleResolveEffDefine as Kind } from '#enmu/battle';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbSkillEffectDetail, pbSkillEffectTarget } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import type { FProcMgr } from '../FProcMgr';
import { Layer } from '../field/Fighters';
import type { Weight } from '../field/Numbers';
import { BLOW_SOUNDS, shakesAtOnce } from '../field/Spotlight';
import type { RTFightStage } from '../runtime/RTFightStage';

type Skill = Row<'jineng_cp'>;

/** Hit stop: freezes the fight's clock at the contact, in ms. */
const STOP = { light: 50, heavy: 100 };
const HEAVY_SIZE = 1.4;
/** Centre of hit effects, from the feet. */
const CHEST = -80;
/** Delay of counterattacks and of effects that spread to others. */
const ECHO_MS = 160;

const DODGED = Dmg.BattleDmgDefine_SHANBI;
const CRITICAL = Dmg.BattleDmgDefine_BAOJI;

export class Blow {
  /**
   * Time of each fighter's last scheduled effect, in ms. Effects must arrive in order, or an older
   * state would overwrite a newer one.
   */
  private readonly due = new Map<number, number>();

  constructor(
    private readonly field: FProcMgr,
    private readonly skill: Skill,
    private readonly actor: RTFightStage | undefined,
    /** Blows of great skills are always heavy. */
    private readonly isGreat: boolean,
    /** With many targets, larger effects would hide them. */
    private readonly isWide = false,
  ) {}

  /** Strikes a target after a delay. Returns the time of its last blow in ms. */
  strike(delay: number, target: pbSkillEffectTarget, isFirst: boolean): number {
    const { maineffect, specialeffects } = target;
    const parts = this.parts(maineffect);
    const begins = delay + (this.skill.retDelay || 0);
    let time = begins;
    parts.forEach((part, index) => {
      time = this.inTurn(begins + part.delay, part.effect);
      const isLast = index === parts.length - 1;
      this.field.RunTimer(time, this, this.land, [part.effect, isFirst, isLast]);
    });
    let last = time;
    for (const effect of specialeffects ?? []) {
      if (isStruckBack(effect)) last = Math.max(last, this.strikeBack(time + ECHO_MS, effect));
      else this.field.RunTimer(this.inTurn(time + ECHO_MS, effect), this, this.result, [effect]);
    }
    return last;
  }

  /** Time of the last effect on a fighter in ms; 0 if there is none. */
  lastOn(tmpid: number): number {
    return this.due.get(tmpid) ?? 0;
  }

  /** Delays an effect until all earlier ones on the same fighter have been applied. */
  private inTurn(delay: number, { tmpid }: pbSkillEffectDetail): number {
    const at = Math.max(delay, this.lastOn(tmpid));
    this.due.set(tmpid, at);
    return at;
  }

  /** Plays a counterattack. */
  private strikeBack(delay: number, effect: pbSkillEffectDetail): number {
    const { field } = this;
    const fighter = field.GetStage(effect.attackertmpid);
    const skill = fighter && normalSkillOf(fighter);
    const length = fighter?.lengthOf(skill?.castMotion ?? '') ?? 0;
    const contact = this.inTurn(delay + length, effect);
    const answer = new Blow(field, skill ?? this.skill, fighter, false);
    if (fighter) field.RunTimer(contact - length, answer, answer.raise, [fighter]);
    field.RunTimer(contact, answer, answer.answer, [effect]);
    return contact;
  }

  private raise(fighter: RTFightStage) {
    if (fighter.isDead) return;
    this.field.numbers.say(fighter, '反击');
    fighter.model!.MoveAPlay(false, this.skill.castMotion, true, true);
  }
  private answer(effect: pbSkillEffectDetail) {
    this.actor?.swingOn(this.skill.castMotion);
    this.land(effect, true, true);
  }

  /** Splits the damage of a blow that lands in several parts. Only the last part is heavy. */
  private parts(
    effect: pbSkillEffectDetail | null,
  ): { delay: number; effect: pbSkillEffectDetail }[] {
    if (!effect) return [];
    const delays = numbersIn(this.skill.dmgDelay);
    const shares = numbersIn(this.skill.dotDmgs);
    const isSplit = shares.length > 1 && delays.length === shares.length && effect.changehp < 0;
    if (!isSplit) return [{ delay: delays.length === 1 ? delays[0]! : 0, effect }];
    const sumOf = (some: number[]) => some.reduce((sum, share) => sum + share, 0);
    const { changehp: whole, finalhp: left } = effect;
    // The damage can exceed the remaining life.
    const life = this.field.GetStage(effect.tmpid)?.cret?.curHP ?? left - whole;
    const ends = shares.map((_, index) => sumOf(shares.slice(0, index + 1)) / sumOf(shares));
    return ends.map((end, index) => {
      const begin = ends[index - 1] ?? 0;
      const changehp = Math.round(whole * end) - Math.round(whole * begin);
      const finalhp = Math.round(life + (left - life) * end);
      const isLast = index === ends.length - 1;
      const rest = isLast ? {} : { statuschange: null, damagemask: effect.damagemask & ~CRITICAL };
      return { delay: delays[index]!, effect: { ...effect, changehp, finalhp, ...rest } };
    });
  }

  private land(effect: pbSkillEffectDetail, isFirst: boolean, isLast: boolean) {
    const place = this.field.GetStage(effect.tmpid);
    if (!place?.cret) return;
    const { damagemask, finalhp } = effect;
    const hurts = isInjury(effect);
    if (Dmg.HaveDamageType(damagemask, DODGED)) place.checkDodge();
    else {
      const isHeavy = (isLast && this.isGreat) || Dmg.HaveDamageType(damagemask, CRITICAL);
      if (hurts || this.skill.isPositive) this.burst(place, isHeavy && hurts);
      if (hurts) this.felt(place, isHeavy, isFirst, isLast && !finalhp);
    }
    this.result(effect, isLast ? this.weight : 'light');
  }

  /** Plays the impact. An area skill has one hit stop and one camera push, not one per target. */
  private felt(place: RTFightStage, isHeavy: boolean, isFirst: boolean, isDeath: boolean) {
    place.struck(isHeavy, isDeath);
    if (this.field.isOpen) {
      GlobalRef.s_Sound.PlayEffVoice(isHeavy ? BLOW_SOUNDS.heavy : BLOW_SOUNDS.light);
      if (isDeath) GlobalRef.s_Sound.PlayEffVoice(BLOW_SOUNDS.fall);
    }
    // Other screens use this clock, too, so don't freeze it while the fight is hidden.
    if (!isFirst || !this.field.isOpen) return;
    combatTimer.hold(isHeavy ? STOP.heavy : STOP.light);
    if (isHeavy && !shakesAtOnce(this.skill)) this.field.spotlight.push(!!this.actor?.isFoe);
  }

  private burst(place: RTFightStage, isHeavy: boolean) {
    const effects = StrUtils.GetNumArrParm2(this.skill.beatEff ?? '');
    for (const [id, x = 0, y = CHEST, layer = Layer.Above] of effects) {
      const effect = EffUtils.playSkRtEff(place.ground, id).pos(x, y);
      if (layer === Layer.Below) place.ground.addChildAt(effect, 0);
      if (isHeavy && !this.isWide) effect.scale(HEAVY_SIZE);
    }
  }

  private get weight(): Weight {
    if (!this.isGreat) return 'light';
    return this.isWide ? 'wide' : 'heavy';
  }

  /**
   * Applies an effect's changes to life, shield, energy and statuses. Some effects consist only of
   * these.
   */
  result(effect: pbSkillEffectDetail, weight = this.weight) {
    const place = this.field.GetStage(effect.tmpid);
    if (!place?.cret) return;
    const { effecttype, damagemask, changehp, finalhp, shield, xsenergy, statuschange } = effect;
    if (effecttype !== Kind.BattleResolveEffDefine_OnlyBuf) {
      const absorbed = (place.cret.curShield ?? 0) - shield;
      if (!changehp && absorbed > 0 && Dmg.IsDirectInjury(damagemask)) {
        this.field.numbers.absorbed(place, absorbed);
      }
      place.cret.sv('curShield', shield);
      place.cret.sv('curRage', xsenergy);
      this.field.ShowDmg(place, damagemask, changehp, finalhp, weight);
      const by = this.field.GetStage(effect.attackertmpid) ?? this.actor;
      if (changehp < 0 && by && by.isFoe !== place.isFoe) this.field.countDamage(by, -changehp);
    }
    this.field.statuses.show(place, statuschange?.changeInfo ?? []);
  }
}

/** Whether an effect is a blow, even if it causes no damage. */
export function isInjury({ damagemask, changehp }: pbSkillEffectDetail): boolean {
  return Dmg.IsDirectInjury(damagemask) && changehp <= 0;
}

/** Whether an effect is a counterattack. Thorns cause damage without one. */
export function isStruckBack(effect: pbSkillEffectDetail): boolean {
  return effect.effecttype === Kind.BattleResolveEffDefine_ReflectDmg && isInjury(effect);
}

/** A figure's normal attack. */
function normalSkillOf({ cret }: RTFightStage): Skill | undefined {
  const id = Number(cret?.GetLBObj?.sceneModel) * 10;
  return GetLB('jineng_cp').find(id)?.[1];
}

function numbersIn(list: string | undefined): number[] {
  return StrUtils.isEmpty(list) ? [] : list!.split('|').map((one) => Number(one) || 0);
}
