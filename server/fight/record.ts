/** Records a fight in the format that clients play back. */

import { StatusChange } from '#enmu/battle';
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

/** Fields that are 0 or empty are omitted. */
type Draft<Body> = {
  -readonly [Field in keyof Body]?: Body[Field] extends number | boolean
    ? Body[Field]
    : Body[Field] extends (infer Item)[]
      ? Draft<Item>[]
      : Draft<NonNullable<Body[Field]>>;
};
export type Round = Draft<pbSingleRound>;

/** Values of `effecttype`: the cause of an effect. */
export const Effect = {
  main: 0,
  struckBack: 2,
  statusOnly: 3,
  leech: 4,
  rescue: 6,
  substitute: 7,
  splash: 8,
} as const;

/** Slot of units that aren't assists. */
const NO_ASSIST = 3;
/** The last digit of an actor's id in messages is the type of the action. */
const KINDS = 10;
const ENERGY_SKILL = 3;
const REPLACEMENT = 4;

export class Recorder {
  readonly rounds: Round[] = [];
  /** Total damage to the second team. */
  dealt = 0;
  private action: Draft<pbSingleCardAction> | undefined;
  private actor: Unit | undefined;
  /** The last effect of the current action on each unit. */
  private readonly last = new Map<Unit, Draft<pbSkillEffectDetail>>();
  /** Effects of statuses before or after the actions of the round. */
  private between: Draft<pbStatusEffect>[] = [];

  /** Begins a round. Effects outside of actions now precede these. */
  beginRound() {
    this.between = [];
    const allaction = { actions: [] };
    this.rounds.push({
      roundindex: this.rounds.length + 1,
      statuseffects: this.between,
      allaction,
    });
  }
  /** Effects outside of actions now follow these. */
  endActions() {
    this.between = [];
    this.rounds.at(-1)!.endstatuseffects = this.between;
  }

  /** Records the energy of risen heroes at the start of the round. */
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

  /** Records that an assist replaces a fallen unit. */
  replacement({ id }: Unit, fallen: Unit) {
    this.rounds.at(-1)!.allaction!.actions!.push({
      tmpid: id * KINDS + REPLACEMENT,
      replaceinfo: { assisttmpid: id, replacetmpid: fallen.id },
    });
  }

  /** Records a change of life, or a blow without one. */
  effect(unit: Unit, by: Unit, changehp: number, damagemask: number, effecttype: number) {
    if (!this.action) {
      this.count(unit, changehp);
      // Only statuses work between rounds. This one represents all healing.
      const entry = {
        changetype: StatusChange.works,
        statusid: Status.regrowing,
        statuslv: 1,
        changehp,
      };
      this.list(unit).push({ ...stateOf(unit), ...entry, attackertmpid: by.id });
      return;
    }
    const detail = { ...stateOf(unit), attackertmpid: by.id, changehp, damagemask, effecttype };
    const last = this.last.get(unit);
    const isMain = [last?.effecttype, effecttype].every((type) => type === Effect.main);
    // Only blows have a mask, and each is shown separately.
    const isSame = isMain && last?.attackertmpid === by.id && !(last.damagemask && damagemask);
    if (!last || !isSame) {
      this.count(unit, changehp);
      this.add(unit, detail);
    } else {
      // Several parts of a skill are merged into one effect per target.
      const before = last.changehp ?? 0;
      const sum = changehp + before;
      this.count(unit, sum, before);
      Object.assign(last, detail, {
        changehp: sum,
        damagemask: damagemask | (last.damagemask ?? 0),
      });
    }
  }

  /** Adds damage to the second team. `before` is what the same effect has already counted. */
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

  /** The skill's own targets get an entry. All further effects belong to the last one. */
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

/** A unit's entry at the start of the fight. */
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

/** The entry of an assist that waits in a slot. */
export function assistEntryOf(unit: Unit, slot: number): Draft<pbCardObjOnMap> {
  return { ...entryOf(unit), assistfightpos: slot };
}

/** The entry of a lord, with the skills it casts in turn. */
export function lordEntryOf(
  unit: Unit,
  casts: readonly (readonly [id: number, level: number])[],
): Draft<pbCardObjOnMap> {
  const castorder = casts.map(([itemid, itemcount]) => ({ itemid, itemcount }));
  return { ...entryOf(unit), castorder, SelectSkillByIndex: casts[0]?.[0] ?? 0 };
}
