/** One who stands in a fight: his life, his statuses, and what they make of his attributes. */

import { AttrKind } from '#enmu/AttrKind';
import { CretKind } from '#enmu/role/CretKind';
import { type Attrs, attrsOf } from './attrs';
import type { Condition, Deed, Part, Skill } from './skill';
import { skillAt } from './skills';
import { addsUp, controls, Status, stops } from './statuses';
import { rowOf } from './targets';
import type { Fighter } from './teams';

export const FULL_ENERGY = 10_000;
/** The place of those who stand behind their team, and of those who wait beside it. */
export const BEHIND = -1;
export const ASIDE = 9;

/** What a skill or status adds to an attribute. */
export interface Gain {
  of: number;
  /** A share of 1. */
  value: number;
  /** How many times. */
  plies?: number;
}

/** What somebody's skill adds as long as it isn't sealed. */
export interface Lasting extends Gain {
  by: Unit;
}

/** A status that a unit is in. */
export interface Held extends Lasting {
  id: number;
  /** What a shield can still take, in place of a share. */
  value: number;
  /** The skill that it comes from: another one's adds to it. */
  skill: number;
  /** The last round in which it holds. */
  until: number;
  plies: number;
}

export class Unit {
  readonly job: number;
  readonly camp: number;
  readonly rage: Skill | undefined;
  /** Cast when his energy is full; without it he has none. */
  readonly art: Skill | undefined;
  readonly passives: readonly Skill[];
  /** What he strikes with when he has no rage skill to cast. */
  readonly normal: number;
  place: number;
  /** Without skills; `now` is with all that always holds and with his statuses. */
  private attrs: Attrs;
  private lasting: readonly Lasting[] = [];
  now: Attrs;

  maxLife = 0;
  life = 0;
  private _energy = 0;
  turns = 0;
  statuses: Held[] = [];
  /** The round in which a status last cost him a turn. */
  lost = Number.NEGATIVE_INFINITY;
  /** How many times each skill has worked. */
  private readonly uses = new Map<Skill, number>();

  /** Those who have stood on his side and on the other so far. */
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
  /** What all his shields can still take. */
  get shield(): number {
    return this.shields.reduce((sum, { value }) => sum + value, 0);
  }
  private get shields(): Held[] {
    return this.statuses.filter(({ id }) => id === Status.shielded);
  }
  /** Those that end first are used up first. */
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

  /** The fight begins, with what all skills add that always work. */
  begin(gains: readonly Lasting[]) {
    this.lasting = gains;
    this.refresh();
    this.maxLife = Math.max(1, Math.round(this.now[AttrKind.ATAT_HP]!));
    this.life = Math.ceil(this.maxLife * (this.fighter.life ?? 1));
  }

  /** He is as strong as others are on average. */
  beginLike(others: readonly Unit[]) {
    this.attrs = this.attrs.map((_, of) =>
      others.reduce((sum, { now }) => sum + now[of]! / others.length, 0),
    );
    this.begin([]);
  }

  /** To be called when his statuses have changed, or somebody's skills were sealed. */
  refresh() {
    const lasting = this.lasting.filter(({ by }) => !by.is(Status.sealed));
    const changes = this.statuses.filter(({ id }) => id > Status.shielded);
    this.now = changed(changed(this.attrs, lasting), changes);
  }

  /** His attributes in a blow against or by somebody, with what his skills add just then. */
  against(other: Unit): Attrs {
    const gains: Gain[] = [];
    for (const { condition, parts } of this.passivesFor('always')) {
      if (!condition || condition.per === 'camp') continue;
      const plies = timesOf(condition, this, other);
      for (const { of = 0, value } of plies ? parts : []) gains.push({ of, value, plies });
    }
    return changed(this.now, gains);
  }

  /** What his skills let him do all the time. */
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

  /** To be called when a skill has worked: some do so only a few times. */
  use(skill: Skill) {
    this.uses.set(skill, (this.uses.get(skill) ?? 0) + 1);
  }

  is(status: number): boolean {
    return this.statuses.some(({ id }) => id === status);
  }

  /** The layers of a status, of all skills that it comes from. */
  plies(status: number): number {
    const held = this.statuses.filter(({ id }) => id === status);
    return addsUp(status) ? held.reduce((sum, { plies }) => sum + plies, 0) : held.length && 1;
  }

  /** Who stops him costs him one turn. */
  losesTurn(round: number): boolean {
    const stopping = this.statuses.filter(({ id }) => stops(id));
    if (!stopping.length) return false;
    this.lost = round;
    for (const status of stopping) status.until = round;
    return true;
  }
}

/** How many times something counts for a unit: 0 when its condition isn't met. */
export function timesOf(condition: Condition, unit: Unit, other: Unit, round = 0): number {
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
    (against === undefined || other.is(against)) &&
    (!shielded || unit.shield > 0) &&
    (!behind ||
      rowOf(
        'back',
        other.partners.filter(({ isAlive }) => isAlive),
      ).includes(other)) &&
    (!every || round % every === 0);
  return isMet ? 1 : 0;
}

/** Rates are added, all else is raised by its share. */
function changed(attrs: Attrs, gains: readonly Gain[]): Attrs {
  if (!gains.length) return attrs;
  const sums = new Map<number, number>();
  for (const { of, value, plies = 1 } of gains) sums.set(of, (sums.get(of) ?? 0) + value * plies);
  const result = [...attrs];
  for (const [of, sum] of sums) {
    if (AttrKind.PrecentShow(of)) result[of]! += sum;
    else result[of]! *= Math.max(0, 1 + sum);
  }
  return result;
}
