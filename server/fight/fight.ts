/** Simulates a fight. The same teams and seed always give the same record. */

import { AttrKind } from '#enmu/AttrKind';
import { BattleDmgDefine, StatusChange } from '#enmu/battle';
import type { Given, pbFightResult } from '#netData';
import { blow, isCaster } from './blow';
import { type Chance, chanceFrom } from './chance';
import { assistEntryOf, Effect, entryOf, lordEntryOf, Recorder } from './record';
import type { Moment, Part, Skill, Whom } from './skill';
import { skillAt } from './skills';
import {
  burns,
  changeOf,
  controls,
  isBad,
  isGood,
  levelFor,
  Status,
  stops,
  WHOLE_FIGHT,
  worksAtEnd,
} from './statuses';
import { choose, faced, orderOf } from './targets';
import type { Assist, Backer, Team } from './teams';
import {
  type ActiveStatus,
  ASIDE,
  BEHIND,
  FULL_ENERGY,
  type PassiveGain,
  timesOf,
  Unit,
} from './unit';

/** Units cast their rage skill every second turn. */
const RAGE_TURN = 2;
/** Energy that risen heroes have at first, gain each round, and gain with each blow they take. */
const ENERGY = { first: 3500, round: 2500, struck: 600 };
/**
 * Damage of burning, bleeding and poison in each round, as a share of the attack of the unit that
 * caused it.
 */
const BURN_DAMAGE = 0.15;

export interface Outcome {
  /** Whether the first team has won. */
  win: boolean;
  record: Given<pbFightResult>;
  /** Remaining life of each fighter as a share, in the order of the teams. */
  left: readonly [number[], number[]];
  /** Damage to the second team, as clients add it up from the record. */
  damage: number;
}

/** A status that a skill applies. */
interface AppliedStatus {
  /** Id of the status. */
  id: number;
  /** The attribute that it changes. */
  of?: number;
  value: number;
  rounds: number;
}

/** The first team attacks: it loses if it hasn't won after the last round. */
export function fight(teams: readonly [Team, Team], rounds: number, seed: number): Outcome {
  return new Fight(teams, seed).run(rounds);
}

class Fight {
  /** All units that are or were on the battlefield, those of the teams first. */
  private readonly units: Unit[];
  /** The lords behind the teams, with the skills they cast. */
  private readonly lords = new Map<Unit, Backer>();
  /** Assists that are still waiting, and fallen units whose places they can take. */
  private readonly assists = new Map<Unit, Assist>();
  private readonly fallen: Unit[] = [];
  private readonly recorder = new Recorder();
  private readonly chance: Chance;
  private readonly isDuel: boolean;
  private round = 0;
  /** Whether no unit has had its turn in this round. */
  private isOpening = true;
  /** The units that still act in this round. */
  private order: Unit[] = [];
  /** Risen heroes that are already marked in the record. */
  private readonly risen = new Set<Unit>();
  /** Extra attacks that were won during the current one. */
  private readonly extraAttacks: (() => void)[] = [];

  constructor(
    private readonly teams: readonly [Team, Team],
    seed: number,
  ) {
    this.chance = chanceFrom(seed);
    this.isDuel = teams.every(({ side }) => side?.playername);
    let id = 0;
    this.units = teams.flatMap(({ fighters }, side) =>
      fighters.map((fighter) => new Unit(fighter, ++id, side === 0)),
    );
    for (const [side, { lord }] of teams.entries()) {
      if (lord) this.lords.set(lordOf(lord, ++id, side === 0), lord);
    }
    for (const [side, { assists = [] }] of teams.entries()) {
      for (const assist of assists) {
        this.assists.set(new Unit({ ...assist, place: ASIDE }, ++id, side === 0), assist);
      }
    }
    this.updateSides();
    this.applyPermanentSkills();
  }

  /** Updates the partners and foes of all units. */
  private updateSides() {
    for (const unit of [...this.units, ...this.lords.keys(), ...this.assists.keys()]) {
      unit.partners = this.units.filter(({ isLeft }) => isLeft === unit.isLeft);
      unit.foes = this.units.filter(({ isLeft }) => isLeft !== unit.isLeft);
    }
  }

  run(rounds: number): Outcome {
    const carobjs = [
      ...this.units.map(entryOf),
      ...[...this.lords].map(([unit, { casts }]) => lordEntryOf(unit, casts)),
      ...[...this.assists].map(([unit, { place }]) => assistEntryOf(unit, place)),
    ];
    const fighters = [...this.units];
    while (this.round < rounds && !this.isOver) this.playRound();
    const leftOf = (left: boolean) =>
      fighters.filter(({ isLeft }) => isLeft === left).map(({ lifeLeft }) => lifeLeft);
    const left = [leftOf(true), leftOf(false)] as const;
    const win = !this.sideOf(false).length;
    const [{ side: leftside = {} }, { side: rightside = {} }] = this.teams;
    const record = {
      win,
      carobjs,
      newrounds: { rounds: this.recorder.rounds },
      newroundsize: this.recorder.rounds.length,
      leftside,
      rightside,
    };
    return { win, record, left, damage: this.recorder.dealt };
  }

  private get isOver(): boolean {
    return !this.sideOf(true).length || !this.sideOf(false).length;
  }

  private sideOf(left: boolean): Unit[] {
    return this.units.filter(({ isLeft, isAlive }) => isLeft === left && isAlive);
  }

  /** Applies permanent skills to the initial attributes. */
  private applyPermanentSkills() {
    // Targets must be alive to be found. Their real life is known only afterwards.
    for (const unit of this.units) unit.life = 1;
    const all = [...this.units, ...this.lords.keys(), ...this.assists.keys()];
    const gains = new Map(all.map((unit) => [unit, [] as PassiveGain[]]));
    for (const unit of all) {
      for (const { parts, condition } of unit.passivesFor('always')) {
        if (condition && condition.per !== 'camp') continue;
        const stacks = condition ? timesOf(condition, unit, unit) : 1;
        for (const { deed, whom, of = 0, value } of parts) {
          // Waiting assists don't help others yet.
          if (deed !== 'change' || (this.assists.has(unit) && whom !== 'self')) continue;
          for (const target of this.find(whom, unit)) {
            gains.get(target)!.push({ of, value, stacks, by: unit });
          }
        }
      }
    }
    for (const [unit, changes] of gains) unit.begin(changes);
    for (const lord of this.lords.keys()) lord.beginLike(lord.partners);
    for (const helper of this.assists.keys()) helper.beginLike([...helper.partners, helper]);
    for (const unit of all) unit.energy = ENERGY.first;
  }

  // ---- rounds ----------------------------------------------------------------------------------

  private playRound() {
    this.round++;
    this.isOpening = true;
    this.recorder.beginRound();
    this.markRisen();
    if (this.round === 1) this.triggerAll('start');
    this.triggerAll('roundStart');
    this.gainEnergy();
    for (const [lord, { casts }] of this.lords) this.castAsLord(lord, casts);
    this.order = orderOf(
      this.units.filter(({ isAlive }) => isAlive),
      this.chance,
    );
    if (this.round === 1) this.order.sort((a, b) => leads(b) - leads(a));
    for (const unit of [...this.order]) this.castArt(unit);
    this.isOpening = false;
    while (this.order.length && !this.isOver) {
      this.takeTurn(this.order.shift()!);
      this.sendAssists();
    }
    if (this.isOver) return;
    this.recorder.endActions();
    this.triggerAll('roundEnd');
    for (const unit of this.units) if (unit.isAlive) this.endRoundOf(unit);
  }

  /** Marks risen heroes with a status, which clients show. */
  private markRisen() {
    const change = {
      changetype: StatusChange.begins,
      statusid: Status.risen,
      statuslv: WHOLE_FIGHT,
    };
    for (const unit of this.units) {
      if (!unit.art || !unit.isAlive || this.risen.has(unit)) continue;
      this.risen.add(unit);
      this.recorder.status(unit, unit, { ...change, statusplies: 1 });
    }
  }

  /** Gives risen heroes their energy for the round. */
  private gainEnergy() {
    const risen = this.units.filter(({ art, isAlive }) => art && isAlive);
    for (const unit of risen) unit.energy += ENERGY.round;
    this.recorder.energy(risen);
  }

  /**
   * Casts the art of a unit with full energy, before anyone else acts, unless a status stops the
   * unit.
   */
  private castArt(unit: Unit) {
    const { art, energy, isAlive, statuses } = unit;
    if (!art || !isAlive || energy < FULL_ENERGY || this.isOver) return;
    if (statuses.some(({ id }) => stops(id))) return;
    unit.energy = 0;
    this.cast(unit, art);
    this.sendAssists();
  }

  /** Lords cast their skills in turn. */
  private castAsLord(lord: Unit, casts: Backer['casts']) {
    const [id, level] = casts[(this.round - 1) % casts.length] ?? [0, 0];
    const skill = skillAt(id, level);
    if (skill && !this.isOver) this.cast(lord, skill);
    this.sendAssists();
  }

  /** Gives waiting assists the chance to replace fallen units. */
  private sendAssists() {
    for (let fallen = this.fallen.shift(); fallen; fallen = this.fallen.shift()) {
      const { isLeft } = fallen;
      const [helper, assist] =
        [...this.assists].find(
          ([unit, { chance }]) => unit.isLeft === isLeft && this.chance() < chance,
        ) ?? [];
      if (helper) this.replaceFallen(helper, fallen, assist!);
    }
  }

  private replaceFallen(helper: Unit, fallen: Unit, { entrance: [id, level] = [0, 0] }: Assist) {
    this.assists.delete(helper);
    helper.place = fallen.place;
    this.units.push(helper);
    this.updateSides();
    this.recorder.replacement(helper, fallen);
    const skill = skillAt(id, level);
    if (skill && !this.isOver) this.cast(helper, skill);
  }

  private triggerAll(moment: Moment) {
    for (const unit of this.units) if (unit.isAlive) this.trigger(unit, moment);
  }

  private endRoundOf(unit: Unit) {
    for (const held of unit.statuses) {
      const { id, by, value } = held;
      let changehp = 0;
      if (burns(id))
        changehp = -Math.min(
          unit.life - 1,
          Math.round(by.now[AttrKind.ATAT_Attack]! * BURN_DAMAGE),
        );
      else if (id === Status.regrowing) changehp = this.healing(unit, by, value);
      if (!changehp) continue;
      unit.life += changehp;
      this.recordStatus(unit, held, StatusChange.works, { changehp });
    }
    for (const held of unit.statuses.filter(({ until }) => until <= this.round)) {
      this.endStatus(unit, held, StatusChange.ends);
    }
  }

  private takeTurn(unit: Unit) {
    if (!unit.isAlive) return;
    unit.turns++;
    if (unit.losesTurn(this.round)) return;
    const isEnraged = unit.turns % RAGE_TURN === 0 && !unit.is(Status.silenced);
    if (isEnraged && unit.rage) this.cast(unit, unit.rage);
    else this.attack(unit, faced(unit, this.sideOf(!unit.isLeft), this.chance));
    while (this.extraAttacks.length) this.extraAttacks.shift()!();
  }

  // ---- attacks ---------------------------------------------------------------------------------

  /** Performs a normal attack, or an extra one won by a skill. */
  private attack(unit: Unit, target: Unit | undefined, share = 1, isFurther = false) {
    if (!target?.isAlive || !unit.isAlive) return;
    this.recorder.beginAction(unit, unit.normal, 1);
    const pierce = unit
      .passivesFor('normalAttack')
      .flatMap(({ parts }) => parts)
      .reduce((sum, { deed, value }) => sum + (deed === 'pierce' ? value : 0), 0);
    const mask = this.strike(unit, target, share, { pierce });
    if (!isFurther) this.trigger(unit, 'normalAttack', target);
    this.afterAttack(unit, new Map([[target, mask]]), isFurther);
    this.recorder.endAction();
  }

  private cast(unit: Unit, skill: Skill, isAgain = false) {
    this.recorder.beginAction(unit, skill.id, skill.level);
    const targets = new Map<Whom, Unit[]>();
    const struck = new Map<Unit, number>();
    for (const part of skill.parts) {
      // Targets are chosen once, so that later parts affect the same units as the first.
      if (!targets.has(part.whom)) targets.set(part.whom, this.find(part.whom, unit));
      for (const target of targets.get(part.whom)!) {
        const mask = struck.get(target) ?? 0;
        if (part.deed === 'strike') {
          if (!target.isAlive) continue;
          struck.set(target, mask | this.strike(unit, target, part.value, part));
        } else if (!part.onCritical || mask & BattleDmgDefine.BattleDmgDefine_BAOJI) {
          if (mask !== BattleDmgDefine.BattleDmgDefine_SHANBI)
            this.applyPart(part, skill, unit, target);
        }
      }
    }
    this.afterAttack(unit, struck, isAgain);
    this.recorder.endAction();
    const goesOn = skill.parts.some((part) => part.againOnKill) && !isAgain && unit.isAlive;
    if (goesOn && [...struck.keys()].some(({ isAlive }) => !isAlive) && !this.isOver) {
      this.cast(unit, skill, true);
    }
  }

  /** Triggers the skills of the attacker and of all units that were struck. */
  private afterAttack(unit: Unit, struck: ReadonlyMap<Unit, number>, isFurther: boolean) {
    // Lords can't be struck back.
    if (this.lords.has(unit)) return;
    const [first] = struck.keys();
    if (first && !isFurther) this.trigger(unit, 'attack', first);
    for (const [target, mask] of struck) {
      if (mask & BattleDmgDefine.BattleDmgDefine_BAOJI) this.trigger(unit, 'critical', target);
      this.trigger(target, 'struck', unit);
    }
  }

  /** Strikes a target, with all immediate consequences. Returns the mask of the damage. */
  private strike(
    unit: Unit,
    target: Unit,
    share: number,
    { pierce = 0, ofLife = 0, fellsBelow = 0, breaksShields }: Partial<Part>,
    effect: number = Effect.main,
  ): number {
    const my = { job: unit.job, now: [...unit.against(target)] };
    my.now[AttrKind.ATAT_ChuanTou]! += pierce;
    const its = { job: target.job, now: target.against(unit) };
    let { mask, damage } = blow(my, its, share, this.isDuel, this.chance);
    if (damage && this.avoids(target)) {
      damage = 0;
      mask = BattleDmgDefine.BattleDmgDefine_NOD_WUDI;
    }
    // At most as much as the blow itself, because bosses have a thousand times the life of others.
    if (damage) damage += Math.min(damage, Math.round(target.life * ofLife));
    // The shield loses this much in addition to the blow itself, which makes the damage double.
    if (breaksShields) target.loseShield(Math.round(Math.min(target.shield / 2, damage)));

    const [guardian, passedOn] = damage ? this.guardOf(target, damage) : [];
    const left = target.life + target.shield - damage;
    const isFelled = fellsBelow > 0 && left < Math.min(damage, target.maxLife * fellsBelow);
    const lost = isFelled ? target.life + target.shield : damage - (passedOn ?? 0);
    this.takeDamage(target, unit, lost, mask, effect);
    if (guardian) this.takeDamage(guardian, unit, passedOn!, mask, Effect.substitute);
    return mask;
  }

  /** Shields absorb damage first. */
  private takeDamage(unit: Unit, by: Unit, damage: number, mask: number, effect: number) {
    const shielded = Math.min(unit.shield, damage);
    const before = unit.life;
    unit.loseShield(shielded);
    unit.energy += ENERGY.struck;
    unit.life = Math.max(0, before - damage + shielded);
    // Contains the whole blow, even if it is greater than the remaining life.
    this.recorder.effect(unit, by, shielded - damage, mask, effect);
    this.leech(by, before - unit.life);
    if (before && !unit.isAlive) this.fall(unit);
  }

  private avoids(target: Unit): boolean {
    if (target.is(Status.untouchable)) return true;
    const avoiding = target
      .passivesFor('aimedAt')
      .find(({ parts: [part] }) => this.chance() < part.chance);
    if (avoiding) target.use(avoiding);
    return !!avoiding;
  }

  /** Returns a partner who takes over some of the damage, and how much. */
  private guardOf(target: Unit, damage: number): [guardian: Unit, part: number] | [] {
    for (const partner of target.partners) {
      if (partner === target || !partner.isAlive) continue;
      for (const { whom, value, chance } of partner.traits('guard')) {
        if (this.chance() < chance && this.find(whom, partner).includes(target)) {
          return [partner, Math.round(damage * value)];
        }
      }
    }
    return [];
  }

  private leech(unit: Unit, dealt: number) {
    const kind = isCaster(unit) ? AttrKind.ATAT_FSXiXue : AttrKind.ATAT_WLXiXue;
    const attrs = unit.against(unit);
    const share = attrs[AttrKind.ATAT_XiXue]! + attrs[kind]!;
    const gain = Math.min(unit.maxLife - unit.life, Math.round(dealt * share));
    if (gain <= 0 || !unit.isAlive) return;
    unit.life += gain;
    this.recorder.effect(unit, unit, gain, BattleDmgDefine.BattleDmgDefine_XI, Effect.leech);
  }

  /** Removes a unit that has no life left, unless a skill rescues it. */
  private fall(unit: Unit) {
    const [rescue] = unit.passivesFor('dying');
    if (rescue) {
      unit.use(rescue);
      const [healing, ...others] = rescue.parts;
      unit.life = Math.max(1, Math.round(unit.maxLife * healing.value));
      const { BattleDmgDefine_FUHUO } = BattleDmgDefine;
      this.recorder.effect(unit, unit, unit.life, BattleDmgDefine_FUHUO, Effect.rescue);
      for (const part of others) this.applyPart(part, rescue, unit, unit);
      return;
    }
    this.trigger(unit, 'dead');
    unit.statuses = [];
    // If the unit's skills were sealed, the seal ends, and others regain what these skills give
    // them.
    for (const one of this.units) one.refresh();
    this.fallen.push(unit);
    for (const other of this.units.filter(({ isAlive }) => isAlive)) {
      this.trigger(other, other.isLeft === unit.isLeft ? 'partnerFell' : 'foeFell');
      this.trigger(other, 'someoneFell');
    }
  }

  // ---- skills ----------------------------------------------------------------------------------

  private trigger(unit: Unit, moment: Moment, foe?: Unit) {
    for (const skill of unit.passivesFor(moment)) {
      if (!unit.isAlive && moment !== 'dead') return;
      const { condition } = skill;
      if (condition && !timesOf(condition, unit, foe ?? unit, this.round)) continue;
      // A single draw decides about all parts of the skill.
      const luck = this.chance();
      const parts = skill.parts.filter(({ chance }) => luck < chance);
      for (const part of parts) {
        for (const target of this.find(part.whom, unit, foe)) {
          this.applyPart({ ...part, chance: 1 }, skill, unit, target);
        }
      }
      if (parts.length) unit.use(skill);
    }
  }

  private find(whom: Whom, unit: Unit, foe?: Unit): Unit[] {
    if (whom === 'self') return [unit];
    if (whom === 'other') return foe?.isAlive ? [foe] : [];
    if (whom === 'another') {
      const others = foe?.partners.filter((one) => one !== foe) ?? [];
      return choose('random', 1, unit, others, this.chance);
    }
    const left = whom.side === 'own' ? unit.isLeft : !unit.isLeft;
    const found = choose(whom.which, whom.count, unit, this.sideOf(left), this.chance);
    return whom.camp ? found.filter(({ camp }) => camp === whom.camp) : found;
  }

  /** Applies a part of a skill to a target. Blows of rage skills are handled by `cast`. */
  private applyPart(part: Part, skill: Skill, unit: Unit, target: Unit) {
    const { deed, value, chance, of = 0, rounds = WHOLE_FIGHT } = part;
    if (chance < 1 && this.chance() >= chance) return;
    if (deed === 'strike') {
      this.strikeExtra(part, skill, unit, target);
      return;
    }
    if (!target.isAlive) return;
    switch (deed) {
      case 'heal':
        this.heal(target, unit, value);
        break;
      case 'shield': {
        const points = Math.round(target.maxLife * value);
        this.applyStatus(target, unit, skill, { id: Status.shielded, value: points, rounds });
        break;
      }
      case 'change':
        this.applyStatus(target, unit, skill, { id: changeOf(of, value), of, value, rounds });
        break;
      case 'regrow':
      case 'afflict':
        this.applyStatus(target, unit, skill, { id: of, value, rounds });
        break;
      case 'cleanse':
        this.cleanse(target);
        break;
      case 'steal':
        this.steal(target, unit, skill);
        break;
      case 'delay':
        this.delay(target);
        break;
      case 'enrage':
        target.turns++;
        this.applyStatus(target, unit, skill, { id: Status.enraged, value, rounds: 1 });
        break;
      case 'pay': {
        const price = Math.min(target.life - 1, Math.round(target.maxLife * value));
        target.life -= price;
        this.recorder.effect(target, unit, -price, 0, Effect.main);
        break;
      }
    }
  }

  /** Strikes by a passive skill: back immediately, or again after the current attack. */
  private strikeExtra({ value, whom }: Part, { moment }: Skill, unit: Unit, target: Unit) {
    if (whom === 'another') this.strike(unit, target, value, {}, Effect.splash);
    else if (moment === 'normalAttack' || moment === 'attack') {
      this.extraAttacks.push(() => this.attack(unit, target, value, true));
    } else if (whom !== 'other' || unit.isAlive) {
      this.strike(unit, target, value, {}, Effect.struckBack);
      if (moment === 'struck') this.trigger(unit, 'struckBack');
    }
  }

  private healing(unit: Unit, by: Unit, share: number): number {
    const rate = 1 + by.now[AttrKind.ATAT_AddHeal]! - unit.now[AttrKind.ATAT_DecHeal]!;
    return Math.min(unit.maxLife - unit.life, Math.round(unit.maxLife * share * Math.max(0, rate)));
  }

  private heal(unit: Unit, by: Unit, share: number) {
    const gain = this.healing(unit, by, share);
    unit.life += gain;
    this.recorder.effect(unit, by, gain, 0, Effect.main);
  }

  // ---- statuses --------------------------------------------------------------------------------

  /** Applies a status to a unit, or extends the one that the same skill has applied before. */
  private applyStatus(
    unit: Unit,
    by: Unit,
    { id: skill, maxStacks }: Skill,
    status: AppliedStatus,
  ) {
    const { id, of = 0, value } = status;
    if (this.resists(unit, by, status)) {
      const { BattleDmgDefine_Invaild_Ctrl } = BattleDmgDefine;
      this.recorder.effect(unit, by, 0, BattleDmgDefine_Invaild_Ctrl, Effect.main);
      return;
    }
    // A status that begins before anyone acts, or works at the end of rounds, counts the current
    // round as its first.
    const isFirst = this.isOpening || worksAtEnd(id);
    const rounds = this.durationOf(unit, status);
    const until = this.round + rounds - Number(isFirst);

    const isSame = (held: ActiveStatus) => held.id === id && held.skill === skill;
    // Each shield ends by itself, even if one skill gives several.
    const known = id === Status.shielded ? undefined : unit.statuses.find(isSame);
    const stacks = Math.min(maxStacks, (known?.stacks ?? 0) + 1);
    const held = Object.assign(known ?? {}, { id, skill, until, by, of, value, stacks });
    if (!known) unit.statuses.push(held);
    this.refresh(unit, id);
    const changetype = stacks > 1 ? StatusChange.stacks : StatusChange.begins;
    this.recordStatus(unit, held, changetype, { statuslv: levelFor(rounds) });
    // Clients start counting in the next round unless they are sent the duration.
    if (isFirst && levelFor(rounds) < WHOLE_FIGHT) {
      this.recordStatus(unit, held, StatusChange.lasts, { statuslv: rounds });
    }
  }

  /** Whether a unit resists a status. */
  private resists(unit: Unit, by: Unit, { id, rounds }: AppliedStatus): boolean {
    if (unit.traits('immune').some(({ of }) => of === id)) return true;
    if (!controls(id)) return false;
    const chance = unit.now[AttrKind.ATAT_DefControl]! - by.now[AttrKind.ATAT_Control]!;
    if (this.chance() < chance || rounds <= shortened(unit)) return true;
    // No unit loses two turns in a row.
    return stops(id) && unit.lost === this.round + this.roundsUntilTurn(unit) - 1;
  }

  private durationOf(unit: Unit, { id, rounds }: AppliedStatus): number {
    const left = controls(id) ? rounds - shortened(unit) : rounds;
    if (id !== Status.silenced) return left;
    // Silence lasts until it has prevented a rage skill.
    const turnsBefore = RAGE_TURN - 1 - (unit.turns % RAGE_TURN);
    return Math.max(left, this.roundsUntilTurn(unit) + turnsBefore + Number(this.isOpening));
  }

  /** Number of rounds until the unit's next turn: 0 if it will still act in this one. */
  private roundsUntilTurn(unit: Unit): number {
    return this.isOpening || this.order.includes(unit) ? 0 : 1;
  }

  /**
   * Recomputes attributes after a change of status. A seal also affects units that benefit from the
   * sealed skills.
   */
  private refresh(unit: Unit, status: number) {
    for (const one of status === Status.sealed ? this.units : [unit]) one.refresh();
  }

  private endStatus(unit: Unit, held: ActiveStatus, changetype: number) {
    unit.statuses = unit.statuses.filter((one) => one !== held);
    this.refresh(unit, held.id);
    const others = unit.statuses.filter(({ id }) => id === held.id);
    if (!others.length) return this.recordStatus(unit, held, changetype);
    // Another skill still holds the unit in this status, with fewer stacks, a smaller shield or a
    // different end.
    const left = Math.max(...others.map(({ until }) => until)) - this.round;
    const statuslv = levelFor(left);
    this.recordStatus(unit, held, StatusChange.stacks, { statuslv });
    if (changetype === StatusChange.ends && left && statuslv < WHOLE_FIGHT) {
      this.recordStatus(unit, held, StatusChange.lasts, { statuslv: left });
    }
  }

  private cleanse(unit: Unit) {
    const bad = unit.statuses.find(({ id }) => isBad(id));
    if (bad) this.endStatus(unit, bad, StatusChange.removed);
  }

  /** Moves a good status from a foe to the unit. */
  private steal(unit: Unit, by: Unit, skill: Skill) {
    for (const foe of by.foes) {
      const good = foe.statuses.find(({ id }) => isGood(id));
      if (!good) continue;
      this.endStatus(foe, good, StatusChange.removed);
      this.applyStatus(unit, by, skill, {
        ...good,
        rounds: good.until - this.round + Number(this.isOpening),
      });
      return;
    }
  }

  /** Pushes the unit back to the end of the round. */
  private delay(unit: Unit) {
    const others = this.order.filter((other) => other !== unit);
    if (others.length < this.order.length) this.order = [...others, unit];
  }

  private recordStatus(unit: Unit, { id, by }: ActiveStatus, changetype: number, more = {}) {
    const change = { changetype, statusid: id, statuslv: 1, statusplies: unit.stacks(id), ...more };
    this.recorder.status(unit, by, change);
  }
}

function lordOf({ template, level, passives }: Backer, id: number, isLeft: boolean): Unit {
  // The first skill of a fighter is the rage skill, and lords have none.
  const skills = [[0, 0] as const, ...passives];
  return new Unit({ template, level, place: BEHIND, attrs: [], skills }, id, isLeft);
}

/** By how many rounds the unit's skills shorten control. */
function shortened(unit: Unit): number {
  return unit.traits('shorten').length;
}

/** 1 if the unit acts before all others in the first round, otherwise 0. */
function leads(unit: Unit): number {
  return Math.min(1, unit.traits('lead').length);
}
