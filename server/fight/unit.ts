/** A unit in a fight: its life, its statuses, and the attributes that result from them. */

import { AttrKind } from '#enmu/AttrKind';
import { CretKind } from '#enmu/role/CretKind';
import { type Attrs, attrsOf } from './attrs';
import type { Condition, Deed, Part, Skill } from './skill';
import { skillAt } from './skills';
import { controls, Status, stacksUp, stops } from './statuses';
import { rowOf } from './targets';
import type { Fighter } from './teams';

export const FULL_ENERGY = 10_000;
/** Places of lords behind their team, and of assists who wait beside it. */
export const BEHIND = -1;
export const ASIDE = 9;

/** A change of an attribute by a skill or status. */
export interface Gain {
  of: number;
  /** As a share of 1. */
  value: number;
  /** Number of stacks. */
  stacks?: number;
}

/** A gain that is suspended while the skills of `by` are sealed. */
export interface PassiveGain extends Gain {
  by: Unit;
}

/** An active status. */
export interface ActiveStatus extends PassiveGain {
  id: number;
  /** For shields, the damage that they can still absorb. */
  value: number;
  /** The skill that has applied it. Only the same skill adds stacks. */
  skill: number;
  /** The last round in which it is active. */
  until: number;
  stacks: number;
}

export class Unit {
  readonly job: number;
  readonly camp: number;
  readonly rage: Skill | undefined;
  /** Cast at full energy. Units without an art have no energy. */
  readonly art: Skill | undefined;
  readonly passives: readonly Skill[];
  /** Id of the normal attack, for turns without a rage skill. */
  readonly normal: number;
  place: number;
  /** Attributes without skills. `now` also contains permanent skills and statuses. */
  private attrs: Attrs;
  private lasting: readonly PassiveGain[] = [];
  now: Attrs;

  maxLife = 0;
  life = 0;
  private _energy = 0;
  turns = 0;
  statuses: ActiveStatus[] = [];
  /** The round in which a status last cost the unit its turn. */
  lost = Number.NEGATIVE_INFINITY;
  /** Number of uses of each skill. */
  private readonly uses = new Map<Skill, number>();

  /** All units that have fought on the same side and on the other. */
  partners: readonly Unit[] = [];
  foes: readonly Unit[] = [];

  constructor(
    readonly fighter: Fighter,
    readonly id: number,
    readonly isLeft: boolean,
  ) {
    this.place = fighter.place;
    const isLord = fighter.place === BEHIND;
    const row = isLord ? undefined : CretKind.GetCardOrMonLoaderBase(fighter.template);
    this.job = row?.job || 0;
    this.camp = fighter.camp || row?.fakecamp || row?.camp || 0;
    this.normal = Number(row?.sceneModel) * 10;
    const [rage, ...others] = fighter.skills.map(([id, level]) => skillAt(id, level));
    this.rage = rage;
    this.art = fighter.art && skillAt(...fighter.art);
    this.passives = others.filter((skill) => skill !== undefined);
    this.attrs = attrsOf(fighter.attrs);
    this.now = this.attrs;
  }

  get isAlive(): boolean {
    return this.life > 0;
  }
  get energy(): number {
    return this._energy;
  }
  set energy(points: number) {
    if (this.art) this._energy = Math.min(FULL_ENERGY, points);
  }
  /** The damage that all shields together can still absorb. */
  get shield(): number {
    return this.shields.reduce((sum, { value }) => sum + value, 0);
  }
  private get shields(): ActiveStatus[] {
    return this.statuses.filter(({ id }) => id === Status.shielded);
  }
  /** Uses up the shields that end first. */
  loseShield(points: number) {
    let left = points;
    for (const shield of this.shields.sort((a, b) => a.until - b.until)) {
      const lost = Math.min(shield.value, left);
      shield.value -= lost;
      left -= lost;
    }
  }
  get lifeLeft(): number {
    return this.life / this.maxLife;
  }

  /** Applies permanent gains and sets the initial life. */
  begin(gains: readonly PassiveGain[]) {
    this.lasting = gains;
    this.refresh();
    this.maxLife = Math.max(1, Math.round(this.now[AttrKind.ATAT_HP]!));
    this.life = Math.ceil(this.maxLife * (this.fighter.life ?? 1));
  }

  /** Sets the attributes to the average of other units. */
  beginLike(others: readonly Unit[]) {
    this.attrs = this.attrs.map((_, of) =>
      others.reduce((sum, { now }) => sum + now[of]! / others.length, 0),
    );
    this.begin([]);
  }

  /** Must be called when statuses have changed, or the skills of any unit were sealed. */
  refresh() {
    const lasting = this.lasting.filter(({ by }) => !by.is(Status.sealed));
    const changes = this.statuses.filter(({ id }) => id > Status.shielded);
    this.now = withGains(withGains(this.attrs, lasting), changes);
  }

  /** Attributes in a blow against or by another unit, with the skills that depend on it. */
  against(foe: Unit): Attrs {
    const gains: Gain[] = [];
    for (const { condition, parts } of this.passivesFor('always')) {
      if (!condition || condition.per === 'camp') continue;
      const stacks = timesOf(condition, this, foe);
      for (const { of = 0, value } of stacks ? parts : []) gains.push({ of, value, stacks });
    }
    return withGains(this.now, gains);
  }

  /** Effects of permanent skills. */
  traits(deed: Deed): Part[] {
    const lasting = this.passivesFor('always').flatMap(({ parts }) => parts);
    return lasting.filter((part) => part.deed === deed);
  }

  passivesFor(moment: Skill['moment']): readonly Skill[] {
    if (this.is(Status.sealed)) return [];
    return this.passives.filter(
      (skill) => skill.moment === moment && (this.uses.get(skill) ?? 0) < skill.times,
    );
  }

  /** Must be called when a skill has worked, because the number of uses can be limited. */
  use(skill: Skill) {
    this.uses.set(skill, (this.uses.get(skill) ?? 0) + 1);
  }

  is(status: number): boolean {
    return this.statuses.some(({ id }) => id === status);
  }

  /** Stacks of a status, from all skills that have applied it. */
  stacks(status: number): number {
    const held = this.statuses.filter(({ id }) => id === status);
    return stacksUp(status) ? held.reduce((sum, { stacks }) => sum + stacks, 0) : held.length && 1;
  }

  /** Whether the unit loses its turn. The statuses that stop it then end with this round. */
  losesTurn(round: number): boolean {
    const stopping = this.statuses.filter(({ id }) => stops(id));
    if (!stopping.length) return false;
    this.lost = round;
    for (const status of stopping) status.until = round;
    return true;
  }
}

/** How many times a skill counts: 0 if its condition isn't met. */
export function timesOf(condition: Condition, unit: Unit, partner: Unit, round = 0): number {
  const { below, above, shielded, against, behind, every, per } = condition;
  switch (per) {
    case 'tenthLost':
      return Math.floor((1 - unit.lifeLeft) * 10);
    case 'controlledFoe':
      return unit.foes.filter((foe) => foe.isAlive && foe.statuses.some(({ id }) => controls(id)))
        .length;
    case 'camp':
      return new Set(unit.partners.map(({ camp }) => camp)).size;
  }
  const isMet =
    (below === undefined || unit.lifeLeft < below) &&
    (above === undefined || unit.lifeLeft > above) &&
    (against === undefined || partner.is(against)) &&
    (!shielded || unit.shield > 0) &&
    (!behind ||
      rowOf(
        'back',
        partner.partners.filter(({ isAlive }) => isAlive),
      ).includes(partner)) &&
    (!every || round % every === 0);
  return isMet ? 1 : 0;
}

/** Rates are added up, other attributes are multiplied. */
function withGains(attrs: Attrs, gains: readonly Gain[]): Attrs {
  if (!gains.length) return attrs;
  const sums = new Map<number, number>();
  for (const { of, value, stacks = 1 } of gains) sums.set(of, (sums.get(of) ?? 0) + value * stacks);
  const result = [...attrs];
  for (const [of, sum] of sums) {
    if (AttrKind.PrecentShow(of)) result[of]! += sum;
    else result[of]! *= Math.max(0, 1 + sum);
  }
  return result;
}
