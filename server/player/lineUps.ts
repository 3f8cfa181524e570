/** Line-ups: which heroes stand where, for each type of fight. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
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
export const MAX_HEROES = 5;
const MAX_ASSISTS = 3;
const MAX_TOTAL_HEROES = 36;
const FIRST_SHAPE = 1;
const MAIN = CardFormatDefine.CardFormatDefine_Normal;
const {
  CardFormatDefine_TEMP_FEISHENG: OF_RISING,
  NCFT_SF_ATTACK: TO_TOWNS,
  NCFT_SF_DEF1,
  NCFT_SF_DEF2,
  NCFT_SF_DEF3,
} = CardFormatDefine;
/** Guards of the player's towns. They can't be edited: the line-up that wins a town stays there. */
export const IN_TOWNS: readonly number[] = [NCFT_SF_DEF1, NCFT_SF_DEF2, NCFT_SF_DEF3];
/** Line-ups for ascension and for town guards, which are independent of all others. */
const INDEPENDENT: readonly number[] = [OF_RISING, ...IN_TOWNS];
/** Line-ups that don't need the leader, who may be guarding a town. */
const WITHOUT_LEADER: readonly number[] = [OF_RISING, TO_TOWNS];

/** Modes that players enter by saving the line-up, also without a change. */
const ENTERED_BY_SAVING: readonly number[] = [
  CardFormatDefine.CardFormatDefine_TEMP_GEM,
  CardFormatDefine.CardFormatDefine_LianYuTa,
  CardFormatDefine.CardFormatDefine_ShiLianTa,
  CardFormatDefine.CardFormatDefine_ClanFight,
  CardFormatDefine.CardFormatDefine_Beauty,
];

/** Result codes of saving a line-up. */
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

/** Error codes of removing a hero from all line-ups. */
const LAST_ONE = 1;
const IN_NONE = 3;
const IS_LEADER = 4;

interface LineUp {
  heroes: { cardonlyid: number; postype: number }[];
  /** Assists by slot. */
  assists?: { cardonlyid: number; afpostype: number }[];
  lord: number;
  /** The formation, and the battle array of its lord. */
  shape: number;
  array: number;
  /** Set if the player hasn't arranged anything for this mode: it changes with the main line-up. */
  followsMain?: boolean;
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

/** An own or a lent hero. */
const memberOf = (player: Player, id: number): Hero | undefined =>
  heroOf(player, id) ?? lentHero(player, id);

/** The current and highest power of each line-up. */
const powers = ofPlayer(
  'powers',
  { scores: [] as number[], topscores: [] as number[] },
  (player, now) => player.send('2.60', now),
);

const strengths = dependent(scoresOf);
/** Time of the last computation. */
const computedAt = new WeakMap<Player, number>();

/** Recomputes the power of all line-ups. */
function updatePowers(player: Player) {
  const { scores, topscores } = powers(player);
  for (const [kind, score] of strengths.of(player).entries()) {
    scores[kind] = score;
    topscores[kind] = Math.max(score, topscores[kind] ?? 0);
  }
  computedAt.set(player, player.world.now);
}

/** Recomputes immediately and resets the records. Returns the power of the main line-up. */
export function resetPowers(player: Player): number {
  powers(player).topscores = [];
  updatePowers(player);
  return powerIn(player, 0);
}

/**
 * Recomputes if a dependency has changed, and at least every minute, because titles and treasures
 * expire.
 */
function refreshPowers(player: Player, changed: readonly string[]) {
  const isFresh = player.world.isRecent(computedAt.get(player) ?? 0, MINUTE);
  if (!isFresh || strengths.mayDiffer(player, changed)) updatePowers(player);
}

/** Computes each hero only once, even if he is in several line-ups. */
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

/** The highest power the main line-up has ever had. */
export const bestPower = (player: Player) => powers(player).topscores[0] ?? 0;

/** The highest power any line-up has ever had. */
export const topPower = (player: Player) => Math.max(0, ...powers(player).topscores);

/** The power of a line-up as others see it. */
export const powerIn = (player: Player, kind: number): number =>
  pinnedIn(player, kind)?.power ?? (powers(player).scores[kind] || powers(player).scores[0] || 0);

/** The types of line-ups that contain a hero. */
export const lineUpsWith = (player: Player, id: number) =>
  [...lineUps(player).all.keys()].filter((kind) => idsIn(lineUps(player).all[kind]!).includes(id));

/** Falls back to the main line-up if the player hasn't made one of this type. */
function lineUpOf(player: Player, kind: number): LineUp {
  const { all } = lineUps(player);
  return all[kind]?.heroes.length ? all[kind] : all[0]!;
}

/** Whether the player has made a line-up of this type. */
export const hasOwnLineUp = (player: Player, kind: number): boolean =>
  !!lineUps(player).all[kind]?.heroes.length;

/** Heroes and their places. */
export const placedIn = (player: Player, kind: number) => placedOf(player, lineUpOf(player, kind));

function placedOf(player: Player, lineUp: LineUp): { hero: Hero; place: number }[] {
  return lineUp.heroes.flatMap(({ cardonlyid, postype: place }) => {
    const hero = memberOf(player, whoComes(player, cardonlyid));
    return hero ? { hero, place } : [];
  });
}

/** Assists and their slots. */
export function waitingIn(player: Player, kind: number): { hero: Hero; slot: number }[] {
  return (lineUpOf(player, kind).assists ?? []).flatMap(({ cardonlyid, afpostype: slot }) => {
    const hero = heroOf(player, cardonlyid);
    return hero ? { hero, slot } : [];
  });
}

/** The line-up's lord, 0 for none. */
export const lordIn = (player: Player, kind: number): number => lineUpOf(player, kind).lord;

/** Ids of all heroes in a line-up, empty if the player hasn't made one. */
export const idsInLineUp = (player: Player, kind: number): number[] =>
  idsIn(lineUps(player).all[kind] ?? nobody);

/** Moves a line-up to another type. */
export function moveLineUp(player: Player, from: number, to: number) {
  const { all } = lineUps(player);
  all[to] = { ...lineUpOf(player, from) };
  if (from) all[from] = { ...nobody };
}
export function clearLineUp(player: Player, kind: number) {
  lineUps(player).all[kind] = { ...nobody };
}

/** Formation and battle array. */
export const shapeOf = (player: Player, kind: number): Pick<LineUp, 'shape' | 'array'> =>
  lineUpOf(player, kind);

/** Applies a lord's new battle array to all his line-ups. */
export function useArray(player: Player, lord: number, array: number) {
  for (const lineUp of lineUps(player).all) if (lineUp.lord === lord) lineUp.array = array;
}

/** The power of each line-up. */
export const powersOf = (player: Player): number[] =>
  lineUps(player).all.map((_, kind) => powerIn(player, kind));

/**
 * Line-ups with which a mode goes on until a certain time, whatever the player saves meanwhile.
 * Others see these instead of the saved ones.
 */
const pinned = ofPlayer(
  'pinnedLineUps',
  {} as Record<number, { lineUp: LineUp; power: number; until: number }>,
);

/** Shows others the current line-up of this type `until` then, in seconds since 1970. */
export function pinLineUp(player: Player, kind: number, until: number) {
  const scores = scoresOf(player);
  const lineUp = structuredClone(lineUpOf(player, kind));
  pinned(player)[kind] = { lineUp, power: scores[kind] || scores[0]!, until };
}

function pinnedIn(player: Player, kind: number) {
  const { [kind]: one } = pinned(player);
  return one && one.until > player.world.now ? one : undefined;
}

/** All line-ups as other players see them: heroes by place, and everyone who is in any of them. */
export function shownLineUps(player: Player) {
  const all = lineUps(player).all.map((own, kind) => pinnedIn(player, kind)?.lineUp ?? own);
  const placed = all.map((one) => placedOf(player, one.heroes.length ? one : all[0]!));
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

/** Heroes in line-ups have at least the player's level. */
export function train(player: Player, hero: Hero | undefined) {
  if (hero) hero.lev = Math.max(hero.lev, role(player).level);
}

/** The attributes with which a hero fights, apart from those that count only in duels. */
export const attrsOf = (player: Player, hero: Hero): Attr[] =>
  strengthOf(player.world.features.grown(player, hero));

export const powerOf = (player: Player, hero: Hero): number =>
  Math.round(AttrKind.GetFightScoreByAttrArray(attrsOf(player, hero)));

/** The places of a formation; none if it isn't unlocked. */
export function placesOf(player: Player, shape: number): number[] {
  const row = GetLB('zhenxing_cp').find(shape);
  return !row || row.lev > role(player).level ? [] : row.fmts.split('|').map(Number);
}

/** The initial line-up: the first heroes that can fight together, including the leader. */
function firstLineUp(player: Player): LineUp {
  const places = placesOf(player, FIRST_SHAPE).slice(0, MAX_HEROES);
  const placed = together(player, heroes(player).all)
    .slice(0, places.length)
    .map(({ cardonlyid }, i) => ({ cardonlyid, postype: places[i]! }));
  return { heroes: placed, lord: 0, shape: FIRST_SHAPE, array: 0 };
}

const joinersOf = (player: Player, ids: readonly number[], kind = 0): Joiner[] =>
  ids.flatMap((id) => memberOf(player, id) ?? []).map((hero) => joinerOf(player, hero, kind));

/** Everything that decides whether a hero can join a line-up. */
export function joinerOf(player: Player, hero: Hero, kind = 0): Joiner {
  const { cardonlyid: id, nLinkOid: link } = hero;
  const lent = lentBy(player, id);
  const duties = player.world.features.dutiesOf(player, id);
  const against = reasonOf(player, id, kind);
  return { id, family: familyOf(hero), stars: starsOf(hero), link, lent, against, duties };
}
/** Reasons of certain types: no lent heroes for ascension, and no hero in two towns at once. */
function reasonOf(player: Player, id: number, kind: number): Reason | undefined {
  if (kind === OF_RISING) return lentBy(player, id) && TAKES_NO_LENT;
  if (kind !== TO_TOWNS && !IN_TOWNS.includes(kind)) return undefined;
  const others = IN_TOWNS.filter((town) => town !== kind);
  return others.some((town) => idsInLineUp(player, town).includes(id)) ? IN_TOWN : undefined;
}

/** Selects those who can fight together, best first. */
export const together = (player: Player, ranked: readonly Hero[]): Hero[] =>
  fitting(ranked.map((hero) => ({ ...joinerOf(player, hero), hero }))).map(({ hero }) => hero);

/** Refuses heroes who can't fight together, with the request's error codes. */
export function checkTeam(team: readonly Joiner[], request: '7.2' | '7.4') {
  for (const hero of team) {
    const why = whyNot(hero, team);
    if (why) refuse(why.codes[request]);
  }
}

export const onlyAssists = (hero: Hero) => assists(templateOf(hero).camp);

/** Adds a lord and assists to a resident's main line-up, with tanks in front. */
export function accompany(resident: Player, lord: number, helpers: readonly Hero[]) {
  const placed = placedIn(resident, 0);
  const byJob = [...placed].sort((a, b) => templateOf(a.hero).job - templateOf(b.hero).job);
  const places = placesOf(resident, FIRST_SHAPE).sort();
  lineUps(resident).all[0] = {
    // Keep the order, which is by stars.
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

/** Whether the line-up should replace those of all other types as well. */
const isForAll = ({ ftype, syncother }: pbSetFormation) =>
  syncother && !INDEPENDENT.includes(ftype);

function check(player: Player, wanted: pbSetFormation) {
  const { ftype, cardids, afinfos, zhenxingindex, godweaponindex: lord } = wanted;
  if (ftype < 0 || ftype >= KINDS || IN_TOWNS.includes(ftype)) refuse(WRONG_KIND);
  if (!cardids.length || cardids.length > MAX_HEROES) refuse(WRONG_COUNT);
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

/** Whether every place is free and used only once. */
export const areApart = (places: readonly number[], free: readonly number[]) =>
  new Set(places).size === places.length && places.every((place) => free.includes(place));

/**
 * Whether these heroes can assist: each in a slot of his own, and only heroes of the assist camp.
 */
export function canWait(player: Player, waiting: readonly { id: number; slot: number }[]): boolean {
  const slots = waiting.map(({ slot }) => slot);
  const heroes = new Set(waiting.map(({ id }) => heroOf(player, id)));
  return (
    areApart(slots, [...Array(MAX_ASSISTS).keys()]) &&
    heroes.size === waiting.length &&
    [...heroes].every((hero) => hero && onlyAssists(hero))
  );
}

/**
 * Replaces a hero by another wherever the rules allow it. Returns whether he was replaced anywhere.
 */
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
 * Returns a `changed` callback that removes heroes from all line-ups once they have a conflicting
 * duty. Works for duties of any feature, wherever they are stored.
 */
export function removesBusyHeroes(idsOf: (player: Player) => readonly number[]) {
  const bound = dependent((player) =>
    joinersOf(player, [...new Set(idsOf(player))]).filter((hero) => whyNot(hero, [])),
  );
  return (player: Player, changed: readonly string[]) => {
    for (const { id } of bound.mayDiffer(player, changed) ? bound.of(player) : []) {
      player.world.features.each('leavesLineUps', player, id);
      inform(player, '阵容有变', `${templateOf(memberOf(player, id)!).name}有别的事，离开了阵容`);
    }
  };
}
const removeBusyHeroes = removesBusyHeroes((player) =>
  lineUps(player).all.flatMap(({ heroes }) => heroes.map(({ cardonlyid }) => cardonlyid)),
);

/** Removes a hero from all line-ups, also as an assist. */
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
    updatePowers(player);
  },

  changed(player, names) {
    removeBusyHeroes(player, names);
    refreshPowers(player, names);
  },

  leavesLineUps: leaveLineUps,
  usesHero: (player, id) => lineUpsWith(player, id).length > 0 && 'fights',

  requests: {
    '7.2': (player, wanted) => {
      check(player, wanted);
      const { ftype, cardids, afinfos } = wanted;
      const { all } = lineUps(player);
      const areAll = isForAll(wanted);
      const followers = [...all.keys()].filter((kind) => !ftype && all[kind]!.followsMain);
      for (const kind of areAll ? all.keys() : [ftype, ...followers]) {
        // Heroes who guard a town can't attack others.
        const isFit = cardids.every(({ cardonlyid }) => !reasonOf(player, cardonlyid, kind));
        if (areAll && (INDEPENDENT.includes(kind) || !isFit)) continue;
        all[kind] = {
          heroes: cardids.map(({ cardonlyid, postype }) => ({ cardonlyid, postype })),
          assists: afinfos,
          lord: wanted.godweaponindex,
          shape: wanted.zhenxingindex,
          array: lordOf(player, wanted.godweaponindex)?.array ?? 0,
        };
        all[kind].followsMain =
          !areAll && ENTERED_BY_SAVING.includes(kind) && isSame(all[kind], all[MAIN]!);
      }
      if (new Set(all.flatMap(idsIn)).size > MAX_TOTAL_HEROES) refuse(TOO_MANY_IN_ALL);
      player.world.features.each('lineUpSaved', player, ftype);
      return { code: areAll ? SAVED_FOR_ALL : SAVED, parm1: ftype };
    },

    /** Removes a hero from all line-ups. */
    '7.8'(player, { cardonlyid }) {
      if (cardonlyid === leaderOf(player)) refuse(IS_LEADER);
      const { all } = lineUps(player);
      const { features } = player.world;
      if (!features.dutiesOf(player, cardonlyid).includes('fights')) refuse(IN_NONE);
      // The line-ups for ascension and for attacks on towns may become empty.
      const isLast = ({ heroes }: LineUp, kind: number) =>
        !WITHOUT_LEADER.includes(kind) &&
        heroes.length === 1 &&
        heroes[0]!.cardonlyid === cardonlyid;
      if (all.some(isLast)) refuse(LAST_ONE);
      features.each('leavesLineUps', player, cardonlyid);
      return 0;
    },
  },
};

/** Whether the same heroes are in the same places, with the same lord. */
function isSame(one: LineUp, other: LineUp): boolean {
  const [first, second] = [one, other].map(({ heroes, assists = [], lord, shape }) => {
    const placed = heroes.map(({ cardonlyid, postype }) => `${cardonlyid}@${postype}`);
    const waiting = assists.map(({ cardonlyid, afpostype }) => `${cardonlyid}+${afpostype}`);
    return [lord, shape, ...placed.sort(), ...waiting.sort()].join();
  });
  return first === second;
}

function idsIn({ heroes, assists = [] }: LineUp): number[] {
  return [...heroes, ...assists].map(({ cardonlyid }) => cardonlyid);
}
