/** What a skill does to its targets: a blow that is felt, and what it costs them. */

import { combatTimer } from '#engine';
import { BattleDmgDefine as Dmg, BattleResolveEffDefine as Kind } from '#enmu/battle';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbSkillEffectDetail, pbSkillEffectTarget } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import type { FProcMgr } from '../FProcMgr';
import { Layer } from '../field/Fighters';
import type { Weight } from '../field/Numbers';
import { BLOW_SOUNDS, shakesAtOnce } from '../field/Spotlight';
import type { RTFightStage } from '../runtime/RTFightStage';

type Skill = Row<'jineng_cp'>;

/** At the contact the fight's clock stands still for so long, in ms. */
const STOP = { light: 50, heavy: 100 };
const HEAVY_SIZE = 1.4;
/** Where effects of hits have their middle, from the feet. */
const CHEST = -80;
/** What comes back to the attacker, or on to others, comes a moment later. */
const ECHO_MS = 160;
const STRIKES_BACK = 400008;

const DODGED = Dmg.BattleDmgDefine_SHANBI;
const CRITICAL = Dmg.BattleDmgDefine_BAOJI;

export class Blow {
  /** When each fighter's last effect so far comes, in ms: an older state that came after it would stay. */
  private readonly due = new Map<number, number>();

  constructor(
    private readonly field: FProcMgr,
    private readonly skill: Skill,
    private readonly actor: RTFightStage | undefined,
    /** A rage skill: all its blows weigh more. */
    private readonly isGreat: boolean,
    /** It strikes so many that larger effects would hide them all. */
    private readonly isWide = false,
  ) {}

  /** Strikes a target after a delay, and returns the ms until its last blow has landed. */
  strike(delay: number, target: pbSkillEffectTarget, isFirst: boolean): number {
    const { maineffect, specialeffects } = target;
    const parts = this.parts(maineffect);
    const begins = delay + (this.skill.retDelay || 0);
    let at = begins;
    parts.forEach((part, index) => {
      at = this.inTurn(begins + part.delay, part.effect);
      const isLast = index === parts.length - 1;
      this.field.RunTimer(at, this, this.land, [part.effect, isFirst, isLast]);
    });
    let last = at;
    for (const effect of specialeffects ?? []) {
      if (isStruckBack(effect)) last = Math.max(last, this.strikeBack(at + ECHO_MS, effect));
      else this.field.RunTimer(this.inTurn(at + ECHO_MS, effect), this, this.result, [effect]);
    }
    return last;
  }

  /** Puts an effect off until those have come that the record has before it for the same fighter. */
  private inTurn(delay: number, { tmpid }: pbSkillEffectDetail): number {
    const at = Math.max(delay, this.due.get(tmpid) ?? 0);
    this.due.set(tmpid, at);
    return at;
  }

  /** Who was struck answers with a blow of his own. */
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
    this.field.numbers.say(fighter, LT(STRIKES_BACK));
    fighter.model!.MoveAPlay(false, this.skill.castMotion, true, true);
  }
  private answer(effect: pbSkillEffectDetail) {
    this.actor?.swingOn(this.skill.castMotion);
    this.land(effect, true, true);
  }

  /** A blow that falls in several parts shares its damage out to them. Only the last one is heavy. */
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
    // A blow may be greater than the life that it takes.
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
    const isInjury = Dmg.IsDirectInjury(damagemask);
    if (Dmg.HaveDamageType(damagemask, DODGED)) place.checkDodge();
    else {
      const isHeavy = (isLast && this.isGreat) || Dmg.HaveDamageType(damagemask, CRITICAL);
      if (isInjury || this.skill.isPositive) this.burst(place, isHeavy && isInjury);
      if (isInjury) this.felt(place, isHeavy, isFirst, isLast && !finalhp);
    }
    this.result(effect, isLast ? this.weight : 'light');
  }

  /** An area blow has one stop and one push of the camera, not one for each target. */
  private felt(place: RTFightStage, isHeavy: boolean, isFirst: boolean, isDeath: boolean) {
    place.struck(isHeavy, isDeath);
    if (this.field.isOpen) {
      GlobalRef.s_Sound.PlayEffVoice(isHeavy ? BLOW_SOUNDS.heavy : BLOW_SOUNDS.light);
      if (isDeath) GlobalRef.s_Sound.PlayEffVoice(BLOW_SOUNDS.fall);
    }
    // The clock is the city's, too: a blow that nobody sees must not stop it.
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

  /** Life, shield and energy after an effect, and its statuses. Some effects bring only these. */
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

/** Thorns hurt without a blow. */
export function isStruckBack({ effecttype, damagemask }: pbSkillEffectDetail): boolean {
  return effecttype === Kind.BattleResolveEffDefine_ReflectDmg && Dmg.IsDirectInjury(damagemask);
}

/** What a figure strikes with when it casts nothing. */
function normalSkillOf({ cret }: RTFightStage): Skill | undefined {
  const id = Number(cret?.GetLBObj?.sceneModel) * 10;
  return GetLB('jineng_cp').find(id)?.[1];
}

function numbersIn(list: string | undefined): number[] {
  return StrUtils.isEmpty(list) ? [] : list!.split('|').map((one) => Number(one) || 0);
}
