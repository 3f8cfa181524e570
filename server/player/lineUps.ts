/** Line-ups: which heroes stand where, for each kind of fight. */

import { AttrKind } from '#enmu/AttrKind';
import { CardFormatDefine } from '#enmu/card';
import { assists } from '#logic/entity/assists';
import { strengthOf } from '#logic/entity/heroStrength';
import {
  fitting,
  IN_TOWN,
  type Joiner,
  type Reason,
  TAKES_NO_LENT,
  whyNot,
} from '#logic/entity/joining';
import { isAwake, powerOfLord } from '#logic/entity/lords';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSetFormation } from '#netData';
import { MINUTE } from '#utils/seconds';
import { role } from '../core/accounts';
import { dependent } from '../dependent';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { familyOf, type Hero, heroes, heroOf, leaderOf, starsOf, templateOf } from './heroes';
import { lentBy, lentHero, whoComes } from './lentHeroes';
import { lordOf } from './lords';
import { inform } from './mail';

const KINDS = 15;
const PLACES = 9;
export const MOST_HEROES = 5;
const MOST_ASSISTS = 3;
const MOST_IN_ALL = 36;
const FIRST_SHAPE = 1;
const {
  CardFormatDefine_TEMP_FEISHENG: OF_RISING,
  NCFT_SF_ATTACK: TO_TOWNS,
  NCFT_SF_DEF1,
  NCFT_SF_DEF2,
  NCFT_SF_DEF3,
} = CardFormatDefine;
/** Those who watch over the player's towns: nobody is put there by hand, whoever wins a town stays. */
export const IN_TOWNS: readonly number[] = [NCFT_SF_DEF1, NCFT_SF_DEF2, NCFT_SF_DEF3];
/** Of one who rises with who goes with him, and of those who stay in towns: never that of other fights. */
const APART: readonly number[] = [OF_RISING, ...IN_TOWNS];
/** The leader may be away in a town. */
const WITHOUT_LEADER: readonly number[] = [OF_RISING, TO_TOWNS];

/** How saving a line-up ends. */
const SAVED = 0;
const WRONG_KIND = 1;
const WRONG_COUNT = 2;
const WRONG_HERO = 3;
const TWICE = 4;
const NO_SUCH_HERO = 5;
const WRONG_PLACE = 8;
const LORD_SLEEPS = 9;
const TOO_MANY_IN_ALL = 10;
const NO_SUCH_SHAPE = 17;
const SAVED_FOR_ALL = 19;
const ONLY_LENT = 22;
const NO_LEADER = 24;

/** How taking a hero out of all line-ups ends. */
const LAST_ONE = 1;
const IN_NONE = 3;
const IS_LEADER = 4;

interface LineUp {
  heroes: { cardonlyid: number; postype: number }[];
  /** Those who wait to help. */
  assists?: { cardonlyid: number; afpostype: number }[];
  lord: number;
  /** How the places are arranged, and the array that the lord brings. */
  shape: number;
  array: number;
}

const nobody: LineUp = { heroes: [], lord: 0, shape: 0, array: 0 };

const lineUps = ofPlayer(
  'lineUps',
  { all: Array(KINDS).fill(nobody) as LineUp[] },
  (player, now) => {
    const teams = now.all.map(({ heroes, assists, lord, shape, array }, formationtype) => ({
      formationtype,
      afinfos: assists ?? [],
      infos: heroes.map((hero) => ({ ...hero, belongtype: formationtype })),
      godweapon: lord,
      zhenxingindex: shape,
      zhenfatype: array,
    }));
    player.send('7.1', { teams });
  },
);

/** One of the player's own heroes, or one who is lent to him. */
const memberOf = (player: Player, id: number): Hero | undefined =>
  heroOf(player, id) ?? lentHero(player, id);

/** How strong each line-up is, and has ever been. */
const powers = ofPlayer(
  'powers',
  { scores: [] as number[], topscores: [] as number[] },
  (player, now) => player.send('2.60', now),
);

const strengths = dependent(scoresOf);
/** When that was last worked out. */
const measuredAt = new WeakMap<Player, number>();

/** Works out anew how strong his line-ups are. */
function measure(player: Player) {
  const { scores, topscores } = powers(player);
  for (const [kind, score] of strengths.of(player).entries()) {
    scores[kind] = score;
    topscores[kind] = Math.max(score, topscores[kind] ?? 0);
  }
  measuredAt.set(player, player.world.now);
}

/** Does it at once, and forgets that he has ever been stronger; says how strong his first line-up is. */
export function measureAnew(player: Player): number {
  powers(player).topscores = [];
  measure(player);
  return powerIn(player, 0);
}

/** Does it again if it could have another result; now and then in any case, as titles and treasures run out. */
function measureAgain(player: Player, changed: readonly string[]) {
  const isFresh = player.world.isRecent(measuredAt.get(player) ?? 0, MINUTE);
  if (!isFresh || strengths.mayDiffer(player, changed)) measure(player);
}

/** Whoever stands in several is worked out once. */
function scoresOf(player: Player): number[] {
  const { all } = lineUps(player);
  for (const id of all.flatMap(idsIn)) train(player, heroOf(player, id));
  const placed = new Set(all.flatMap((lineUp) => lineUp.heroes.map((hero) => hero.cardonlyid)));
  const fighting = [...placed].flatMap((id) => memberOf(player, id) ?? []);
  const strength = new Map(fighting.map((hero) => [hero.cardonlyid, powerOf(player, hero)]));
  return all.map((lineUp) => {
    const lord = lordOf(player, lineUp.lord);
    const ofLord = lord ? powerOfLord(lord) : 0;
    return lineUp.heroes.reduce((sum, hero) => sum + (strength.get(hero.cardonlyid) ?? 0), ofLord);
  });
}

/** How strong his first line-up has ever been. */
export const bestPower = (player: Player) => powers(player).topscores[0] ?? 0;

/** The same of all his line-ups. */
export const topPower = (player: Player) => Math.max(0, ...powers(player).topscores);

/** How strong one of his line-ups is now. */
export const powerIn = (player: Player, kind: number): number =>
  powers(player).scores[kind] || powers(player).scores[0] || 0;

/** The kinds of line-ups in which a hero stands. */
export const lineUpsWith = (player: Player, id: number) =>
  [...lineUps(player).all.keys()].filter((kind) => idsIn(lineUps(player).all[kind]!).includes(id));

/** A line-up that the player hasn't made yet is the first one. */
function lineUpOf(player: Player, kind: number): LineUp {
  const { all } = lineUps(player);
  return all[kind]?.heroes.length ? all[kind] : all[0]!;
}

/** He has made one of that kind. */
export const hasOwnLineUp = (player: Player, kind: number): boolean =>
  !!lineUps(player).all[kind]?.heroes.length;

/** Who stands where. */
export function placedIn(player: Player, kind: number): { hero: Hero; place: number }[] {
  return lineUpOf(player, kind).heroes.flatMap(({ cardonlyid, postype: place }) => {
    const hero = memberOf(player, whoComes(player, cardonlyid));
    return hero ? { hero, place } : [];
  });
}

/** Who waits in which slot to help. */
export function waitingIn(player: Player, kind: number): { hero: Hero; slot: number }[] {
  return (lineUpOf(player, kind).assists ?? []).flatMap(({ cardonlyid, afpostype: slot }) => {
    const hero = heroOf(player, cardonlyid);
    return hero ? { hero, slot } : [];
  });
}

/** The lord who goes with a line-up; nobody is 0. */
export const lordIn = (player: Player, kind: number): number => lineUpOf(player, kind).lord;

/** Whether he has made a line-up of this kind, and who stands in it. */
export const idsInLineUp = (player: Player, kind: number): number[] =>
  idsIn(lineUps(player).all[kind] ?? nobody);

/** Those of one line-up go over to another. */
export function moveLineUp(player: Player, from: number, to: number) {
  const { all } = lineUps(player);
  all[to] = { ...lineUpOf(player, from) };
  if (from) all[from] = { ...nobody };
}
export function clearLineUp(player: Player, kind: number) {
  lineUps(player).all[kind] = { ...nobody };
}

/** How its places are arranged, and the array that the lord brings. */
export const shapeOf = (player: Player, kind: number): Pick<LineUp, 'shape' | 'array'> =>
  lineUpOf(player, kind);

/** A lord has another array: so have all line-ups with which he goes. */
export function useArray(player: Player, lord: number, array: number) {
  for (const lineUp of lineUps(player).all) if (lineUp.lord === lord) lineUp.array = array;
}

/** How strong each line-up is. */
export const powersOf = (player: Player): number[] =>
  lineUps(player).all.map((_, kind) => powerIn(player, kind));

/** What others see of all line-ups: who stands in which place, and who stands in any. */
export function shownLineUps(player: Player) {
  const { all } = lineUps(player);
  const placed = all.map((_, kind) => placedIn(player, kind));
  return {
    inAny: [...new Set(placed.flat().map(({ hero }) => hero))],
    formationOnlyIds: placed.map((heroes, kind) => {
      const { shape, array } = all[kind]!.heroes.length ? all[kind]! : all[0]!;
      const onlyids = Array<number>(PLACES).fill(0);
      for (const { hero, place } of heroes) onlyids[place] = hero.cardonlyid;
      return { onlyids, zhenxingindex: shape, zhenfatype: array };
    }),
    formationgws: all.flatMap(({ lord }, belongtype) =>
      lord ? [{ godweaponindex: lord, belongtype }] : [],
    ),
  };
}

/** Heroes of line-ups are as experienced as the player. */
export function train(player: Player, hero: Hero | undefined) {
  if (hero) hero.lev = Math.max(hero.lev, role(player).level);
}

export function powerOf(player: Player, hero: Hero): number {
  const attrs = strengthOf(player.world.features.grown(player, hero));
  return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
}

/** None for a shape that the player can't use yet. */
export function placesOf(player: Player, shape: number): number[] {
  const row = GetLB('zhenxing_cp').find(shape);
  return !row || row.lev > role(player).level ? [] : row.fmts.split('|').map(Number);
}

/** The player's first heroes who can fight, the leader among them. */
function firstLineUp(player: Player): LineUp {
  const places = placesOf(player, FIRST_SHAPE).slice(0, MOST_HEROES);
  const placed = together(player, heroes(player).all)
    .slice(0, places.length)
    .map(({ cardonlyid }, i) => ({ cardonlyid, postype: places[i]! }));
  return { heroes: placed, lord: 0, shape: FIRST_SHAPE, array: 0 };
}

const joinersOf = (player: Player, ids: readonly number[], kind = 0): Joiner[] =>
  ids.flatMap((id) => memberOf(player, id) ?? []).map((hero) => joinerOf(player, hero, kind));

/** What counts for whether a hero may stand in a line-up. */
export function joinerOf(player: Player, hero: Hero, kind = 0): Joiner {
  const { cardonlyid: id, nLinkOid: link } = hero;
  const lent = lentBy(player, id);
  const duties = player.world.features.dutiesOf(player, id);
  const against = reasonOf(player, id, kind);
  return { id, family: familyOf(hero), stars: starsOf(hero), link, lent, against, duties };
}
/** What single kinds of line-ups have against him: he can't watch over two towns, nor over one while he is out to win another. */
function reasonOf(player: Player, id: number, kind: number): Reason | undefined {
  if (kind === OF_RISING) return lentBy(player, id) && TAKES_NO_LENT;
  if (kind !== TO_TOWNS && !IN_TOWNS.includes(kind)) return undefined;
  const others = IN_TOWNS.filter((town) => town !== kind);
  return others.some((town) => idsInLineUp(player, town).includes(id)) ? IN_TOWN : undefined;
}

/** Of heroes in any order those who may fight together. */
export const together = (player: Player, ranked: readonly Hero[]): Hero[] =>
  fitting(ranked.map((hero) => ({ ...joinerOf(player, hero), hero }))).map(({ hero }) => hero);

/** Refuses heroes who can't fight together, as the request says it. */
export function checkTeam(team: readonly Joiner[], request: '7.2' | '7.4') {
  for (const hero of team) {
    const why = whyNot(hero, team);
    if (why) refuse(why.codes[request]);
  }
}

export const onlyAssists = (hero: Hero) => assists(templateOf(hero).camp);

/** Sends a lord and helpers along with the first line-up, tanks in front: for those whom nobody plays. */
export function accompany(resident: Player, lord: number, helpers: readonly Hero[]) {
  const placed = placedIn(resident, 0);
  const byJob = [...placed].sort((a, b) => templateOf(a.hero).job - templateOf(b.hero).job);
  const places = placesOf(resident, FIRST_SHAPE).sort();
  lineUps(resident).all[0] = {
    // Their order says who has the most stars, so it stays.
    heroes: placed.map((one) => ({
      cardonlyid: one.hero.cardonlyid,
      postype: places[byJob.indexOf(one)]!,
    })),
    assists: helpers.map(({ cardonlyid }, afpostype) => ({ cardonlyid, afpostype })),
    lord,
    shape: FIRST_SHAPE,
    array: 0,
  };
}

/** Whether it takes the place of all others, too. */
const isForAll = ({ ftype, syncother }: pbSetFormation) => syncother && !APART.includes(ftype);

function check(player: Player, wanted: pbSetFormation) {
  const { ftype, cardids, afinfos, zhenxingindex, godweaponindex: lord } = wanted;
  if (ftype < 0 || ftype >= KINDS || IN_TOWNS.includes(ftype)) refuse(WRONG_KIND);
  if (!cardids.length || cardids.length > MOST_HEROES) refuse(WRONG_COUNT);
  const ids = cardids.map(({ cardonlyid }) => cardonlyid);
  const team = joinersOf(player, ids, ftype);
  if (team.length < ids.length) refuse(NO_SUCH_HERO);
  if (new Set(ids).size < ids.length) refuse(TWICE);
  checkTeam(team, '7.2');
  if (team.every(({ lent }) => lent)) refuse(ONLY_LENT);
  const needsLeader = isForAll(wanted) || !WITHOUT_LEADER.includes(ftype);
  if (needsLeader && !ids.includes(leaderOf(player))) refuse(NO_LEADER);
  if (lord && !isAwake(lordOf(player, lord))) refuse(LORD_SLEEPS);

  const waiting = afinfos.map(({ cardonlyid: id, afpostype: slot }) => ({ id, slot }));
  if (!canWait(player, waiting)) refuse(WRONG_HERO);
  const free = placesOf(player, zhenxingindex);
  if (!free.length) refuse(NO_SUCH_SHAPE);
  const places = cardids.map(({ postype }) => postype);
  if (!areApart(places, free)) refuse(WRONG_PLACE);
}

/** Whether each has one of the free places to himself. */
export const areApart = (places: readonly number[], free: readonly number[]) =>
  new Set(places).size === places.length && places.every((place) => free.includes(place));

/** Whether these may wait to help: each in a slot of his own, and only those who can do nothing else. */
export function canWait(player: Player, waiting: readonly { id: number; slot: number }[]): boolean {
  const slots = waiting.map(({ slot }) => slot);
  const heroes = new Set(waiting.map(({ id }) => heroOf(player, id)));
  return (
    areApart(slots, [...Array(MOST_ASSISTS).keys()]) &&
    heroes.size === waiting.length &&
    [...heroes].every((hero) => hero && onlyAssists(hero))
  );
}

/** Somebody takes the places of another one wherever he may stand; says whether there was any. */
export function takePlaces(player: Player, of: number, by: number): boolean {
  const units = lineUps(player).all.flatMap(({ heroes }, kind) => {
    const others = heroes.map(({ cardonlyid }) => cardonlyid).filter((id) => id !== of);
    const [hero, ...team] = joinersOf(player, [by, ...others], kind);
    const mayCome = hero?.id === by && !whyNot(hero, team);
    return mayCome ? heroes.filter(({ cardonlyid }) => cardonlyid === of) : [];
  });
  for (const unit of units) unit.cardonlyid = by;
  return units.length > 0;
}

/**
 * Those of some who may not fight any more leave all line-ups when records have changed, whichever feature has given them
 * another duty, and wherever it keeps that.
 */
export function lettingGo(idsOf: (player: Player) => readonly number[]) {
  const bound = dependent((player) =>
    joinersOf(player, [...new Set(idsOf(player))]).filter((hero) => whyNot(hero, [])),
  );
  return (player: Player, changed: readonly string[]) => {
    for (const { id } of bound.mayDiffer(player, changed) ? bound.of(player) : []) {
      player.world.features.leavesLineUps(player, id);
      inform(player, '阵容有变', `${templateOf(memberOf(player, id)!).name}有别的事，离开了阵容`);
    }
  };
}
const letGo = lettingGo((player) =>
  lineUps(player).all.flatMap(({ heroes }) => heroes.map(({ cardonlyid }) => cardonlyid)),
);

/** Takes somebody out of all line-ups in which he stands or waits. */
export function leaveLineUps(player: Player, id: number) {
  const isOther = ({ cardonlyid }: { cardonlyid: number }) => cardonlyid !== id;
  for (const lineUp of lineUps(player).all) {
    lineUp.heroes = lineUp.heroes.filter(isOther);
    lineUp.assists = lineUp.assists?.filter(isOther);
  }
}

export const feature: Feature = {
  login(player) {
    const { all } = lineUps(player);
    if (!all[0]!.heroes.length) all[0] = firstLineUp(player);
    measure(player);
  },

  changed(player, names) {
    letGo(player, names);
    measureAgain(player, names);
  },

  leavesLineUps: leaveLineUps,
  usesHero: (player, id) => lineUpsWith(player, id).length > 0 && 'fights',

  requests: {
    '7.2': (player, wanted) => {
      check(player, wanted);
      const { ftype, cardids, afinfos } = wanted;
      const { all } = lineUps(player);
      const areAll = isForAll(wanted);
      for (const kind of areAll ? all.keys() : [ftype]) {
        if (areAll && APART.includes(kind)) continue;
        all[kind] = {
          heroes: cardids.map(({ cardonlyid, postype }) => ({ cardonlyid, postype })),
          assists: afinfos,
          lord: wanted.godweaponindex,
          shape: wanted.zhenxingindex,
          array: lordOf(player, wanted.godweaponindex)?.array ?? 0,
        };
      }
      if (new Set(all.flatMap(idsIn)).size > MOST_IN_ALL) refuse(TOO_MANY_IN_ALL);
      player.world.features.lineUpSaved(player, ftype);
      return { code: areAll ? SAVED_FOR_ALL : SAVED, parm1: ftype };
    },

    /** Takes a hero out of all line-ups. */
    '7.8'(player, { cardonlyid }) {
      if (cardonlyid === leaderOf(player)) refuse(IS_LEADER);
      const { all } = lineUps(player);
      const { features } = player.world;
      if (!features.dutiesOf(player, cardonlyid).includes('fights')) refuse(IN_NONE);
      // Whoever rises next has a line-up of his own, so nobody has to stay in the last one.
      const isLast = ({ heroes }: LineUp, kind: number) =>
        kind !== OF_RISING && heroes.length === 1 && heroes[0]!.cardonlyid === cardonlyid;
      if (all.some(isLast)) refuse(LAST_ONE);
      features.leavesLineUps(player, cardonlyid);
      return 0;
    },
  },
};

function idsIn({ heroes, assists = [] }: LineUp): number[] {
  return [...heroes, ...assists].map(({ cardonlyid }) => cardonlyid);
}
