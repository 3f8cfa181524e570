/**
 * Companies: line-ups whose wounds carry over from fight to fight, one per mode. They consist of
 * the player's own heroes and of hired ones. A mode resets its company at the start of each run,
 * and fights with it:
 *
 *   startFight(player, insid, { busy, own: teamOfCompany(player, KIND), data: { ids: fightersIn(player, KIND) } });
 *   settles(COMBAT_TYPE, (player, { left, data }) => noteWounds(player, KIND, data.ids, left[0]));
 */

import { isDeepStrictEqual } from 'node:util';
import { monster, TEAM } from '#balance';
import { AttrKind } from '#enmu/AttrKind';
import { FullFormationDef } from '#enmu/card';
import { FALLEN, MIN_STARS } from '#logic/entity/joining';
import { isAwake } from '#logic/entity/lords';
import type { OnlyId } from '#logic/net/onlyId';
import type { Given, pbSetFullDataFormation, stHerosimpleInfo } from '#netData';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import type { Team } from '../fight/teams';
import { shownAttrs, shownHero } from '../people';
import { familyOf, type Hero, heroes, heroOf, leaderOf, starsOf, templateOf } from './heroes';
import { lentBy } from './lentHeroes';
import {
  areApart,
  canWait,
  checkTeam,
  joinerOf,
  lordIn,
  MAX_HEROES,
  onlyAssists,
  placedIn,
  placesOf,
  powerOf,
  removesBusyHeroes,
  together,
  train,
  waitingIn,
} from './lineUps';
import { lordOf } from './lords';
import { type Placed, teamWith } from './team';

const { FF_UnEnd: ENDLESS, FF_YuanZheng: EXPEDITION } = FullFormationDef;
/** The client numbers the hero lists in the opposite order. */
const listOf: Record<number, number> = { [ENDLESS]: 1, [EXPEDITION]: 0 };

/** Result codes of saving a line-up. */
const SAVED = 0;
const WRONG_KIND = 1;
const WRONG_PLACE = 2;
const LORD_SLEEPS = 3;
const NO_SUCH_HERO = 4;
const TWICE = 6;
const NO_SUCH_SHAPE = 16;
const WRONG_COUNT = 17;
const NO_LEADER = 23;
const WRONG_ASSIST = 19;

const LORDS_PLACE = -1;
/** Full life in messages, which state it as a share. */
const FULL = 10_000;
/** Ids of hired heroes start here, far above those of own heroes. */
const HIRED = 900_000_000;
/** The owner of hired heroes that belong to no player. */
const NOBODY = 1;

/** A hero that isn't the player's own. */
interface Hired {
  id: number;
  /**
   * The owner and the hero's id there, 0 once he has been given up. Heroes without an owner are
   * stored in `hero`.
   */
  owner: OnlyId;
  of?: number;
  hero?: Hero;
  power: number;
}

interface LineUp {
  placed: { id: number; place: number }[];
  /** Assists by slot. */
  waiting: { id: number; slot: number }[];
  lord: number;
}

/** Until the player arranges a line-up of his own, the main one fights, with its later changes. */
interface Company extends LineUp {
  /** Remaining life of wounded heroes as a share, by id. */
  wounds: Record<number, number>;
  hired: Hired[];
  /** Replaces the line-up until the next run. */
  temporary?: LineUp;
  /** Only in records of older versions. */
  relieved?: unknown;
}
const nobody: LineUp = { placed: [], waiting: [], lord: 0 };
const none: Company = { wounds: {}, hired: [], ...nobody };

const companies = ofPlayer(
  'companies',
  { [ENDLESS]: none, [EXPEDITION]: none } as Record<number, Company>,
  (player, now, before) => {
    const membersIn = (company?: Company) => company && [company.wounds, company.hired];
    for (const kind of [ENDLESS, EXPEDITION]) {
      const isSame = isDeepStrictEqual(membersIn(now[kind]), membersIn(before?.[kind]));
      if (!isSame) tellHeroes(player, kind);
    }
    player.send('7.5', {
      allformation: [ENDLESS, EXPEDITION].map((kind) => shownLineUp(player, kind)),
    });
  },
);

// ---- members ------------------------------------------------------------------------------------

interface Member extends Omit<Placed, 'place'> {
  id: number;
  life: number;
  hired?: Hired;
}

function ownMembers(player: Player, { wounds }: Company): Member[] {
  const able = heroes(player).all.filter(
    (hero) =>
      !onlyAssists(hero) && (starsOf(hero) >= MIN_STARS || hero.cardonlyid === leaderOf(player)),
  );
  return able.map((hero) => ({ id: hero.cardonlyid, hero, life: wounds[hero.cardonlyid] ?? 1 }));
}

/** Omits hired heroes whose owner has given them up. */
function hiredMembers(player: Player, company: Company): Member[] {
  return company.hired.flatMap((hired): Member[] => {
    const { id } = hired;
    const life = company.wounds[id] ?? 1;
    if (hired.hero)
      return [{ id, hero: hired.hero, life, hired, attrs: strengthOf(hired.hero).attrs }];
    const owner = player.world.player(hired.owner);
    const hero = owner && heroOf(owner, hired.of!);
    return hero ? [{ id, hero, owner, life, hired }] : [];
  });
}

/** Heroes without an owner are as strong as a regular player's hero of that level. */
function strengthOf(hero: Hero) {
  const { attrs, cp: power } = monster(hero.lev, 1, TEAM[templateOf(hero).job] ?? 'fighter');
  return { attrs: AttrKind.GetStrToPair(attrs), power };
}

const membersOf = (player: Player, company: Company) => [
  ...ownMembers(player, company),
  ...hiredMembers(player, company),
];

/** Lent heroes can't join a company: the hero they stand in for does. */
const ownFor = (player: Player, { cardonlyid: id }: Hero) => lentBy(player, id)?.standsFor ?? id;

const savedIn = (company: Company): LineUp[] =>
  company.temporary ? [company.temporary, company] : [company];
const isMade = ({ placed }: LineUp) => placed.length > 0;
/** Empty if the main line-up fights. */
const currentIn = (company: Company): LineUp => savedIn(company).find(isMade) ?? nobody;

const mainLineUp = (player: Player): LineUp => ({
  placed: placedIn(player, 0)
    .map(({ hero, place }) => ({ id: ownFor(player, hero), place }))
    .filter(({ id }) => heroOf(player, id)),
  waiting: waitingIn(player, 0).map(({ hero, slot }) => ({ id: hero.cardonlyid, slot })),
  lord: lordIn(player, 0),
});
const orMain = (player: Player, lineUp: LineUp): LineUp =>
  isMade(lineUp) ? lineUp : mainLineUp(player);

function standing(player: Player, kind: number): (Member & { place: number })[] {
  const company = companies(player)[kind]!;
  const members = membersOf(player, company);
  return orMain(player, currentIn(company)).placed.flatMap(({ id, place }) => {
    const member = members.find((one) => one.id === id);
    return member ? [{ ...member, place }] : [];
  });
}

// ---- for modes ----------------------------------------------------------------------------------

/** Ids of the line-up's heroes that can still fight. */
export const fightersIn = (player: Player, kind: number): number[] =>
  standing(player, kind).flatMap(({ id, life }) => (life > 0 ? [id] : []));

export function teamOfCompany(player: Player, kind: number): Team {
  // The player may have gained levels since the line-up was saved.
  for (const { hero, hired } of standing(player, kind)) if (!hired) train(player, hero);
  const lineUp = orMain(player, currentIn(companies(player)[kind]!));
  return teamWith(player, standing(player, kind), lineUp.lord, false, assistsIn(player, lineUp));
}

const assistsIn = (player: Player, { waiting }: LineUp) =>
  waiting.flatMap(({ id, slot }) => {
    const hero = heroOf(player, id);
    return hero ? { hero, slot } : [];
  });

/** Stores the life each fighter has left after a fight. */
export function noteWounds(
  player: Player,
  kind: number,
  ids: readonly number[],
  left: readonly number[],
) {
  const { wounds } = companies(player)[kind]!;
  for (const [at, id] of ids.entries()) {
    const life = left[at] ?? 0;
    if (life < 1) wounds[id] = life;
    else delete wounds[id];
  }
}

/** A hero's remaining life as a share. */
export const lifeIn = (player: Player, kind: number, id: number): number =>
  companies(player)[kind]!.wounds[id] ?? 1;
/** Whether all members have fallen. */
export const isBeaten = (player: Player, kind: number): boolean =>
  membersOf(player, companies(player)[kind]!).every(({ life }) => life <= 0);

/** Restores a share of life to all who haven't fallen. */
export function heal(player: Player, kind: number, share: number) {
  const { wounds } = companies(player)[kind]!;
  for (const [id, life] of Object.entries(wounds)) {
    if (life > 0) wounds[Number(id)] = Math.min(1, life + share);
  }
}

/** Revives the fallen with full life. Returns false if there are none. */
export function revive(player: Player, kind: number): boolean {
  const { wounds } = companies(player)[kind]!;
  const fallen = Object.keys(wounds).filter((id) => !wounds[Number(id)]);
  for (const id of fallen) delete wounds[Number(id)];
  return fallen.length > 0;
}

/** Adds a hired hero: another player's, or one without an owner. */
export function hire(player: Player, kind: number, hero: Hero, owner?: Player) {
  const { hired } = companies(player)[kind]!;
  const id = HIRED + hired.length + 1;
  if (owner) {
    hired.push({ id, owner: owner.id, of: hero.cardonlyid, power: powerOf(owner, hero) });
  } else {
    const { power } = strengthOf(hero);
    hired.push({ id, owner: NOBODY, hero: { ...hero, cardonlyid: id }, power });
  }
}

export const hiredIn = (player: Player, kind: number): readonly Hired[] =>
  companies(player)[kind]!.hired;

const isHired = ({ hired }: Company, id: number) => hired.some((one) => one.id === id);

/** Heals everyone, dismisses hired heroes, and returns to the player's own line-up. */
export function renewCompany(player: Player, kind: number) {
  const company = companies(player)[kind]!;
  delete company.temporary;
  // Older versions also kept those who fought on after the leader had fallen.
  const isLed = company.placed.some(({ id }) => id === leaderOf(player));
  if (!isLed) Object.assign(company, nobody);
  if (company.relieved) upgrade(player, company);
  company.wounds = {};
  company.hired = [];
}

/**
 * Older versions had only one line-up here: also copies of the main one, hired heroes, and those
 * who fought for the fallen.
 */
function upgrade(player: Player, company: Company) {
  const { placed, wounds } = company;
  const fallen = Object.keys(wounds)
    .map(Number)
    .filter((id) => !wounds[id]);
  const wasTemporary = fallen.some((fallenId) => placed.every(({ id }) => id !== fallenId));
  relieve(player, company, (id) => isHired(company, id));
  const main = mainLineUp(player).placed;
  const isCopy = company.placed.every((unit) => main.some((one) => isDeepStrictEqual(one, unit)));
  if (wasTemporary || isCopy) Object.assign(company, nobody);
  delete company.relieved;
}

/** Removes hired heroes from the line-ups. The heroes they replaced return. */
function relieve(player: Player, company: Company, leaves: (id: number) => boolean) {
  const { wounds } = company;
  const replaced = [...company.placed, ...mainLineUp(player).placed]
    .map(({ id }) => id)
    .filter((id) => wounds[id] !== 0);
  for (const lineUp of savedIn(company)) {
    const staying = lineUp.placed.flatMap(({ id }) => (leaves(id) ? [] : id));
    const back = together(
      player,
      [...staying, ...replaced].flatMap((id) => heroOf(player, id) ?? []),
    ).flatMap(({ cardonlyid: id }) => (staying.includes(id) ? [] : id));
    lineUp.placed = lineUp.placed.flatMap(({ id, place }) => {
      const next = leaves(id) ? back.shift() : id;
      return next ? [{ id: next, place }] : [];
    });
  }
}

/** Relieves hired heroes whose owner gives them up. */
function relieveLost(player: Player, isLost: (one: Hired) => boolean) {
  for (const company of own(player)) {
    const lost = company.hired.filter(isLost);
    if (lost.length) relieve(player, company, (id) => lost.some((one) => one.id === id));
    // This also sends the lists again, as an open editor may contain them.
    for (const one of lost) one.of = 0;
  }
}

// ---- messages -----------------------------------------------------------------------------------

export function tellHeroes(player: Player, kind: number) {
  const company = companies(player)[kind]!;
  player.send('2.33', {
    funcType: listOf[kind]!,
    // The client knows the rest about own heroes.
    myHeros: ownMembers(player, company).map(({ id, hero, life }) => ({
      hero: { cardonlyid: id, cardid: hero.cardid, cardlev: hero.lev },
      ...lifeOf(life),
    })),
    hireHrros: hiredMembers(player, company).map((one) => shownHired(player, one)),
  });
}

/** Rounded up, so that nobody alive is shown as dead. */
const lifeOf = (life: number) => ({ hpnow: Math.ceil(life * FULL), hpMax: FULL });

function shownHired(player: Player, member: Member): Given<stHerosimpleInfo> {
  const { id, hero, owner, life, hired, attrs } = member;
  return {
    hero: {
      ...shownHero(owner ?? player, hero),
      ...(attrs && { attrs: shownAttrs(attrs) }),
      cardonlyid: id,
    },
    ...lifeOf(life),
    hireOnlyId: hired!.owner,
    hireScoreVal: hired!.power,
  };
}

function shownLineUp(player: Player, formationtype: number) {
  const lineUp = currentIn(companies(player)[formationtype]!);
  const { lord } = lineUp;
  const cardinfos = isMade(lineUp) ? standing(player, formationtype) : [];
  const helpers = assistsIn(player, lineUp).map(({ hero, slot }) => ({
    playeronlyid: player.id,
    formationtype,
    cardpos: slot,
    isafcard: true,
    cardinfo: { cardonlyid: hero.cardonlyid, cardid: hero.cardid, cardlev: hero.lev },
  }));
  const fighters = cardinfos.map(({ id, place: cardpos, hero, life, hired }) => ({
    playeronlyid: hired?.owner ?? player.id,
    formationtype,
    cardpos,
    curhp: lifeOf(life).hpnow,
    cardinfo: { cardonlyid: id, cardid: hero.cardid, cardlev: hero.lev },
  }));
  return {
    formationType: formationtype,
    leadcard: { formationtype, leadcard: lord, godweaponindex: lord },
    cardinfos: [...fighters, ...helpers],
  };
}

// ---- saving a line-up ---------------------------------------------------------------------------

/** Refuses heroes that can't fight together. */
function checkHeroes(player: Player, kind: number, wanted: readonly Member[]) {
  if (new Set(wanted).size < wanted.length) refuse(TWICE);
  const team = wanted.map(({ id, hero, hired, life }) => ({
    // Duties at a hired hero's owner don't matter here.
    ...(hired
      ? { id, family: familyOf(hero), stars: starsOf(hero), duties: [] }
      : joinerOf(player, hero)),
    against: life > 0 ? undefined : FALLEN,
  }));
  checkTeam(team, '7.4');
  const leader = leaderOf(player);
  const isLed = wanted.some(({ id }) => id === leader);
  if (!isLed && lifeIn(player, kind, leader) > 0) refuse(NO_LEADER);
}

function save(player: Player, { formationtype, setinfos, zhenxingindex }: pbSetFullDataFormation) {
  const company = companies(player)[formationtype] ?? refuse(WRONG_KIND);
  const members = membersOf(player, company);
  const wanted = setinfos.filter(({ cardpos, isafcard }) => cardpos !== LORDS_PLACE && !isafcard);
  const lord = setinfos.find(({ cardpos }) => cardpos === LORDS_PLACE)?.cardonlyid ?? 0;
  if (!wanted.length || wanted.length > MAX_HEROES) refuse(WRONG_COUNT);
  const placed = wanted.map(
    ({ cardonlyid }) => members.find(({ id }) => id === cardonlyid) ?? refuse(NO_SUCH_HERO),
  );
  checkHeroes(player, formationtype, placed);
  if (lord && !isAwake(lordOf(player, lord))) refuse(LORD_SLEEPS);
  const places = wanted.map(({ cardpos }) => cardpos);
  const free = placesOf(player, zhenxingindex || 1);
  if (!free.length) refuse(NO_SUCH_SHAPE);
  const waiting = setinfos
    .filter(({ isafcard }) => isafcard)
    .map(({ cardonlyid: id, cardpos: slot }) => ({ id, slot }));
  if (!canWait(player, waiting)) refuse(WRONG_ASSIST);
  if (!areApart(places, free)) refuse(WRONG_PLACE);
  for (const { hero, hired } of placed) if (!hired) train(player, hero);
  const lineUp = {
    placed: wanted.map(({ cardonlyid: id, cardpos: place }) => ({ id, place })),
    waiting,
    lord,
  };
  const isSame = (other: LineUp) => isDeepStrictEqual(byPlace(lineUp), byPlace(other));
  const able = standing(player, formationtype).filter(({ life }) => life > 0);
  // The client may also send what the player hasn't changed.
  if (isSame({ ...orMain(player, currentIn(company)), placed: able })) return SAVED;
  if (isTemporary(player, company, lineUp)) company.temporary = lineUp;
  else {
    delete company.temporary;
    delete company.relieved;
    Object.assign(company, isSame(mainLineUp(player)) ? nobody : lineUp);
  }
  return SAVED;
}

/**
 * What a player changes because heroes have fallen, or with hired ones, is only for this run. So is
 * everything else until all those who were replaced are back.
 */
function isTemporary(player: Player, company: Company, lineUp: LineUp): boolean {
  const idsIn = ({ placed }: LineUp) => placed.map(({ id }) => id);
  const ids = idsIn(lineUp);
  const current = idsIn(orMain(player, currentIn(company)));
  const replaced = idsIn(orMain(player, company)).filter((id) => !current.includes(id));
  return (
    Object.values(company.wounds).includes(0) ||
    ids.some((id) => isHired(company, id)) ||
    replaced.some((id) => !ids.includes(id))
  );
}

const byPlace = ({ placed, waiting, lord }: LineUp) => ({
  heroes: Object.fromEntries(placed.map(({ id, place }) => [place, id])),
  assists: Object.fromEntries(waiting.map(({ id, slot }) => [slot, id])),
  lord,
});

const own = (player: Player) => [ENDLESS, EXPEDITION].map((kind) => companies(player)[kind]!);

/** An empty line-up is replaced by the main one. */
function leave(player: Player, id: number) {
  for (const lineUp of own(player).flatMap(savedIn)) {
    lineUp.placed = lineUp.placed.filter((one) => one.id !== id);
    lineUp.waiting = lineUp.waiting.filter((one) => one.id !== id);
  }
}

export const feature: Feature = {
  leavesLineUps: leave,
  losesHero(player, id) {
    leave(player, id);
    for (const { wounds } of own(player)) delete wounds[id];
    for (const borrower of player.world.online) {
      relieveLost(borrower, ({ owner, of }) => owner === player.id && of === id);
    }
  },
  login(player) {
    relieveLost(player, ({ owner, of }) => {
      const lender = of && player.world.player(owner);
      return !!lender && !heroOf(lender, of);
    });
  },
  usesHero: (player, id) =>
    own(player).some((company) => {
      const { placed, waiting } = currentIn(company);
      return [...placed, ...waiting].some((one) => one.id === id);
    }) && 'fights',
  changed: removesBusyHeroes((player) =>
    own(player)
      .flatMap(savedIn)
      .flatMap(({ placed }) => placed.map(({ id }) => id)),
  ),
  requests: { '7.4': save },
};
