/** Writes down what happens in a fight, as clients play it back. */

import type {
  pbCardObjOnMap,
  pbSingleCardAction,
  pbSingleRound,
  pbSkillEffectDetail,
  pbStatusChangeDetail,
  pbStatusEffect,
} from '#netData';
import { Status } from './statuses';
import type { Unit } from './unit';

/** What a record leaves out is 0 or empty. */
type Draft<Body> = {
  -readonly [Field in keyof Body]?: Body[Field] extends number | boolean
    ? Body[Field]
    : Body[Field] extends (infer Item)[]
      ? Draft<Item>[]
      : Draft<NonNullable<Body[Field]>>;
};
export type Round = Draft<pbSingleRound>;

/** Why something happens to somebody: `effecttype`. */
export const Effect = {
  main: 0,
  struckBack: 2,
  statusOnly: 3,
  leech: 4,
  rescue: 6,
  substitute: 7,
  splash: 8,
} as const;
/** How a status changes: `changetype`. */
export const Change = { works: 0, begins: 1, ends: 2, removed: 3, plies: 4, lasts: 5 } as const;

/** Whoever doesn't wait as an assist has this place among them. */
const NO_ASSIST = 3;
/** An actor's number on the wire holds the kind of action in its last digit. */
const KINDS = 10;
const ENERGY_SKILL = 3;
const REPLACEMENT = 4;

export class Recorder {
  readonly rounds: Round[] = [];
  /** What the foes have lost in all. */
  dealt = 0;
  private action: Draft<pbSingleCardAction> | undefined;
  private actor: Unit | undefined;
  /** The last effect of the action on each. */
  private readonly last = new Map<Unit, Draft<pbSkillEffectDetail>>();
  /** Whose statuses work before or after the actions of the round. */
  private between: Draft<pbStatusEffect>[] = [];

  /** What happens now comes before the actions of a new round. */
  beginRound() {
    this.between = [];
    const allaction = { actions: [] };
    this.rounds.push({
      roundindex: this.rounds.length + 1,
      statuseffects: this.between,
      allaction,
    });
  }
  /** What happens now comes after them. */
  endActions() {
    this.between = [];
    this.rounds.at(-1)!.endstatuseffects = this.between;
  }

  /** What those who have risen have gained for the round. */
  energy(units: readonly Unit[]) {
    const changes = units.map(({ id: tmpid, energy: finalval }) => ({ tmpid, finalval }));
    if (changes.length) this.rounds.at(-1)!.xsenergychanges = changes;
  }

  beginAction(actor: Unit, skillid: number, skilllv: number) {
    const kind = skillid === actor.art?.id ? ENERGY_SKILL : 0;
    this.actor = actor;
    this.action = { tmpid: actor.id * KINDS + kind, castskills: { skillid, skilllv, targets: [] } };
    this.rounds.at(-1)!.allaction!.actions!.push(this.action);
  }
  endAction() {
    if (this.actor?.energy) this.action!.xsenergyfinal = this.actor.energy;
    this.action = this.actor = undefined;
    this.last.clear();
  }

  /** One who has waited takes the place of one who has fallen. */
  replacement({ id }: Unit, fallen: Unit) {
    this.rounds.at(-1)!.allaction!.actions!.push({
      tmpid: id * KINDS + REPLACEMENT,
      replaceinfo: { assisttmpid: id, replacetmpid: fallen.id },
    });
  }

  /** His life has changed, or nearly. */
  effect(unit: Unit, by: Unit, changehp: number, damagemask: number, effecttype: number) {
    if (!this.action) {
      this.count(unit, changehp);
      // Between the rounds only statuses work; this one stands for all that heals.
      const entry = { changetype: Change.works, statusid: Status.regrowing, statuslv: 1, changehp };
      this.list(unit).push({ ...stateOf(unit), ...entry, attackertmpid: by.id });
      return;
    }
    const detail = { ...stateOf(unit), attackertmpid: by.id, changehp, damagemask, effecttype };
    const last = this.last.get(unit);
    const isMain = [last?.effecttype, effecttype].every((type) => type === Effect.main);
    // Only blows have a mask; each is seen by itself.
    const isSame = isMain && last?.attackertmpid === by.id && !(last.damagemask && damagemask);
    if (!last || !isSame) {
      this.count(unit, changehp);
      this.add(unit, detail);
    } else {
      // A skill has several parts for the same target: they are one effect.
      const before = last.changehp ?? 0;
      const sum = changehp + before;
      this.count(unit, sum, before);
      Object.assign(last, detail, {
        changehp: sum,
        damagemask: damagemask | (last.damagemask ?? 0),
      });
    }
  }

  /** What a foe loses by an effect, which may have taken something before. */
  private count({ isLeft }: Unit, changehp: number, before = 0) {
    if (!isLeft) this.dealt += Math.min(0, before) - Math.min(0, changehp);
  }

  status(unit: Unit, by: Unit, change: Draft<pbStatusChangeDetail>) {
    this.count(unit, change.changehp ?? 0);
    const entry = { ...stateOf(unit), ...change, ...(change.changehp && { attackertmpid: by.id }) };
    if (!this.action) {
      this.list(unit).push(entry);
      return;
    }
    const only = { ...stateOf(unit), attackertmpid: by.id, effecttype: Effect.statusOnly };
    const effect = this.last.get(unit) ?? this.add(unit, only);
    effect.shield = unit.shield;
    effect.statuschange ??= { changeInfo: [] };
    effect.statuschange.changeInfo!.push(entry);
  }

  /** Whom the skill is meant for is a target; what else comes of it belongs to the last one. */
  private add(unit: Unit, effect: Draft<pbSkillEffectDetail>) {
    const { targets } = this.action!.castskills!;
    const isFurther =
      effect.attackertmpid !== this.actor!.id ||
      (effect.effecttype !== Effect.main && effect.effecttype !== Effect.statusOnly);
    const target = isFurther && targets!.at(-1);
    if (target) target.specialeffects!.push(effect);
    else targets!.push({ maineffect: effect, specialeffects: [] });
    this.last.set(unit, effect);
    return effect;
  }

  private list(unit: Unit): Draft<pbStatusChangeDetail>[] {
    let effect = this.between.find(({ tmpid }) => tmpid === unit.id);
    if (!effect) {
      effect = { tmpid: unit.id, selfstatuschange: { changeInfo: [] } };
      this.between.push(effect);
    }
    return effect.selfstatuschange!.changeInfo!;
  }
}

function stateOf({ id, life, shield, energy }: Unit) {
  return { tmpid: id, finalhp: life, shield, ...(energy && { xsenergy: energy }) };
}

/** How a unit stands there when the fight begins. */
export function entryOf(unit: Unit): Draft<pbCardObjOnMap> {
  const { template, level, place, task = 0, camp = 0, skin } = unit.fighter;
  return {
    cardid: template,
    cardlev: level,
    isplayerteam: unit.isLeft,
    nowhp: unit.life,
    maxhp: unit.maxLife,
    cardpos: place,
    tmpid: unit.id,
    xsenergy: unit.energy,
    task,
    maincardfakecamp: camp,
    ...(skin && { feature: [skin] }),
    assistfightpos: NO_ASSIST,
  };
}

/** The same for one who waits in a slot. */
export function assistEntryOf(unit: Unit, slot: number): Draft<pbCardObjOnMap> {
  return { ...entryOf(unit), assistfightpos: slot };
}

/** The same for a lord, with the skills that he casts in turn. */
export function lordEntryOf(
  unit: Unit,
  casts: readonly (readonly [id: number, level: number])[],
): Draft<pbCardObjOnMap> {
  const castorder = casts.map(([itemid, itemcount]) => ({ itemid, itemcount }));
  return { ...entryOf(unit), castorder, SelectSkillByIndex: casts[0]?.[0] ?? 0 };
}
