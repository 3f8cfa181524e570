/**
 * Companies: whom a player takes along where wounds stay from fight to fight, each kind with a line-up of its own. His own
 * heroes come by themselves, others can be hired. A mode renews its company when it begins anew, and fights with it:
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
import { shownHero } from '../people';
import { familyOf, type Hero, heroes, heroOf, leaderOf, starsOf, templateOf } from './heroes';
import { lentBy } from './lentHeroes';
import {
  areApart,
  canWait,
  checkTeam,
  joinerOf,
  lettingGo,
  lordIn,
  MOST_HEROES,
  onlyAssists,
  placedIn,
  placesOf,
  powerOf,
  together,
  train,
  waitingIn,
} from './lineUps';
import { lordOf } from './lords';
import { type Placed, teamWith } from './team';

const { FF_UnEnd: ENDLESS, FF_YuanZheng: EXPEDITION } = FullFormationDef;
/** The client numbers their lists of heroes the other way round. */
const listOf: Record<number, number> = { [ENDLESS]: 1, [EXPEDITION]: 0 };

/** How saving a line-up ends. */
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
/** Life as clients are told it: a share of so much. */
const FULL = 10_000;
/** Hired heroes have numbers that nobody's own ones reach. */
const HIRED = 900_000_000;
/** The owner of one who belongs to nobody. */
const NOBODY = 1;

/** A hero who isn't the player's own. */
interface Hired {
  id: number;
  /** Whose he is, and his number there; one who belongs to nobody is kept whole. */
  owner: OnlyId;
  of?: number;
  hero?: Hero;
  power: number;
}

interface Company {
  /** What is left of the life of those who have lost some, as a share, by their numbers. */
  wounds: Record<number, number>;
  hired: Hired[];
  /** Nobody as long as the line-up was never saved: then the main one fights. */
  placed: { id: number; place: number }[];
  /** Who waits to help, by their slots. */
  waiting: { id: number; slot: number }[];
  lord: number;
  /** The player's own heroes who stood here before the hired ones joined, and return when these leave. */
  relieved?: number[];
}
const none: Company = { wounds: {}, hired: [], placed: [], waiting: [], lord: 0 };

const companies = ofPlayer(
  'companies',
  { [ENDLESS]: none, [EXPEDITION]: none } as Record<number, Company>,
  (player, now, before) => {
    for (const kind of [ENDLESS, EXPEDITION]) {
      if (!isDeepStrictEqual(now[kind], before?.[kind])) tellHeroes(player, kind);
    }
    player.send('7.5', {
      allformation: [ENDLESS, EXPEDITION].map((kind) => shownLineUp(player, kind)),
    });
  },
);

// ---- who belongs to it -------------------------------------------------------------------------------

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

/** Whoever was given up by his owner since is gone here, too. */
function hiredMembers(player: Player, { wounds, hired }: Company): Member[] {
  return hired.flatMap((one): Member[] => {
    const { id } = one;
    const life = wounds[id] ?? 1;
    if (one.hero)
      return [{ id, hero: one.hero, life, hired: one, attrs: strengthOf(one.hero).attrs }];
    const owner = player.world.player(one.owner);
    const hero = owner && heroOf(owner, one.of!);
    return hero ? [{ id, hero, owner, life, hired: one }] : [];
  });
}

/** Who belongs to nobody is as strong as a regular player's hero of his level. */
function strengthOf(hero: Hero) {
  const { attrs, cp: power } = monster(hero.lev, 1, TEAM[templateOf(hero).job] ?? 'fighter');
  return { attrs: AttrKind.GetStrToPair(attrs), power };
}

const membersOf = (player: Player, company: Company) => [
  ...ownMembers(player, company),
  ...hiredMembers(player, company),
];

/** Nobody who is lent comes here: the one for whom he stands does. */
const ownFor = (player: Player, { cardonlyid: id }: Hero) => lentBy(player, id)?.standsFor ?? id;

function standing(player: Player, kind: number): (Member & { place: number })[] {
  const company = companies(player)[kind]!;
  const members = membersOf(player, company);
  const placed = company.placed.length
    ? company.placed
    : placedIn(player, 0).map(({ hero, place }) => ({ id: ownFor(player, hero), place }));
  return placed.flatMap(({ id, place }) => {
    const member = members.find((one) => one.id === id);
    return member ? [{ ...member, place }] : [];
  });
}

// ---- for modes ---------------------------------------------------------------------------------------

/** Who of the line-up can still fight. */
export const fightersIn = (player: Player, kind: number): number[] =>
  standing(player, kind).flatMap(({ id, life }) => (life > 0 ? [id] : []));

export function teamOfCompany(player: Player, kind: number): Team {
  // He may have reached a new level since they were placed.
  for (const { hero, hired } of standing(player, kind)) if (!hired) train(player, hero);
  const { placed, lord } = companies(player)[kind]!;
  const [leads, waiting] = placed.length
    ? [lord, waitingWith(player, kind)]
    : [lordIn(player, 0), waitingIn(player, 0)];
  return teamWith(player, standing(player, kind), leads, false, waiting);
}

const waitingWith = (player: Player, kind: number) =>
  companies(player)[kind]!.waiting.flatMap(({ id, slot }) => {
    const hero = heroOf(player, id);
    return hero ? { hero, slot } : [];
  });

/** Keeps what a fight has left of those who were in it. */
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

/** What a hero has left of his life, as a share. */
export const lifeIn = (player: Player, kind: number, id: number): number =>
  companies(player)[kind]!.wounds[id] ?? 1;
/** Whether nobody who could fight is left. */
export const isBeaten = (player: Player, kind: number): boolean =>
  membersOf(player, companies(player)[kind]!).every(({ life }) => life <= 0);

/** Gives those who stand a share of their life back. */
export function heal(player: Player, kind: number, share: number) {
  const { wounds } = companies(player)[kind]!;
  for (const [id, life] of Object.entries(wounds)) {
    if (life > 0) wounds[Number(id)] = Math.min(1, life + share);
  }
}

/** Wakes those who have fallen, with all of their life; false when nobody has. */
export function revive(player: Player, kind: number): boolean {
  const { wounds } = companies(player)[kind]!;
  const fallen = Object.keys(wounds).filter((id) => !wounds[Number(id)]);
  for (const id of fallen) delete wounds[Number(id)];
  return fallen.length > 0;
}

/** Takes a hero along who isn't the player's own: somebody else's, or one who belongs to nobody. */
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

/** Everybody is well again, and the hired ones go home: the player's own heroes take their places back. */
export function renewCompany(player: Player, kind: number) {
  const company = companies(player)[kind]!;
  const { placed, relieved = [] } = company;
  const staying = placed.flatMap(({ id }) => (isHired(company, id) ? [] : id));
  const back = together(
    player,
    [...staying, ...relieved].flatMap((id) => heroOf(player, id) ?? []),
  ).flatMap(({ cardonlyid: id }) => (staying.includes(id) ? [] : id));
  company.placed = placed.flatMap(({ id, place }) => {
    const next = isHired(company, id) ? back.shift() : id;
    return next ? [{ id: next, place }] : [];
  });
  company.wounds = {};
  company.hired = [];
  company.relieved = [];
}

// ---- what clients are told ---------------------------------------------------------------------------

export function tellHeroes(player: Player, kind: number) {
  const company = companies(player)[kind]!;
  player.send('2.33', {
    funcType: listOf[kind]!,
    // He knows his own heroes.
    myHeros: ownMembers(player, company).map(({ id, hero, life }) => ({
      hero: { cardonlyid: id, cardid: hero.cardid, cardlev: hero.lev },
      ...lifeOf(life),
    })),
    hireHrros: hiredMembers(player, company).map((one) => shownHired(player, one)),
  });
}

/** Whoever has a spark of life left isn't shown as dead. */
const lifeOf = (life: number) => ({ hpnow: Math.ceil(life * FULL), hpMax: FULL });

function shownHired(player: Player, member: Member): Given<stHerosimpleInfo> {
  const { id, hero, owner, life, hired } = member;
  return {
    hero: { ...shownHero(owner ?? player, hero), cardonlyid: id },
    ...lifeOf(life),
    hireOnlyId: hired!.owner,
    hireScoreVal: hired!.power,
  };
}

function shownLineUp(player: Player, formationtype: number) {
  const { placed, lord } = companies(player)[formationtype]!;
  const cardinfos = placed.length ? standing(player, formationtype) : [];
  const helpers = waitingWith(player, formationtype).map(({ hero, slot }) => ({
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

// ---- saving a line-up --------------------------------------------------------------------------------

/** Refuses heroes who can't fight together now. */
function checkHeroes(player: Player, kind: number, wanted: readonly Member[]) {
  if (new Set(wanted).size < wanted.length) refuse(TWICE);
  const team = wanted.map(({ id, hero, hired, life }) => ({
    // What a hired one does at home is of no matter here.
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
  if (!wanted.length || wanted.length > MOST_HEROES) refuse(WRONG_COUNT);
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
  const before = standing(player, formationtype);
  if (!before.some(({ hired }) => hired)) company.relieved = before.map(({ id }) => id);
  company.placed = wanted.map(({ cardonlyid: id, cardpos: place }) => ({ id, place }));
  company.waiting = waiting;
  company.lord = lord;
  return SAVED;
}

const own = (player: Player) => [ENDLESS, EXPEDITION].map((kind) => companies(player)[kind]!);

/** Without anybody left, the main line-up fights again. */
function leave(player: Player, id: number) {
  for (const company of own(player)) {
    company.placed = company.placed.filter((one) => one.id !== id);
    company.waiting = company.waiting.filter((one) => one.id !== id);
  }
}

export const feature: Feature = {
  leavesLineUps: leave,
  losesHero(player, id) {
    leave(player, id);
    for (const { wounds } of own(player)) delete wounds[id];
  },
  usesHero: (player, id) =>
    own(player).some((company) =>
      [...company.placed, ...company.waiting].some((one) => one.id === id),
    ) && 'fights',
  changed: lettingGo((player) => own(player).flatMap(({ placed }) => placed.map(({ id }) => id))),
  requests: { '7.4': save },
};
