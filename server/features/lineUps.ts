/** Line-ups: which heroes stand where, for each kind of fight. */

import { AttrKind } from '#enmu/AttrKind';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSetFormation } from '#netData';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse, resultAs } from '../feature';
import { familyOf, type Hero, heroes, heroOf, leaderOf } from './heroes';

const KINDS = 15;
const MOST_HEROES = 5;
const MOST_ASSISTS = 3;
const MOST_IN_ALL = 36;
const FIRST_SHAPE = 1;

/** How saving a line-up ends. */
const SAVED = 0;
const WRONG_KIND = 1;
const WRONG_COUNT = 2;
const NO_ASSIST = 3;
const TWICE = 4;
const NO_SUCH_HERO = 5;
const SAME_FAMILY = 7;
const WRONG_PLACE = 8;
const NO_SUCH_LORD = 9;
const TOO_MANY_IN_ALL = 10;
const NO_SUCH_ARRAY = 11;
const NO_SUCH_SHAPE = 17;
const SAVED_FOR_ALL = 19;
const NO_LEADER = 24;

/** How taking a hero out of all line-ups ends. */
const LAST_ONE = 1;
const IN_NONE = 3;

/**
 * What is saved for one kind of fight. The kind itself isn't stored: it is the index in `all`.
 */
interface LineUp {
  heroes: { cardonlyid: number; postype: number }[];
  /** Those who wait to help. */
  assists?: { cardonlyid: number; afpostype: number }[];
  lord: number;
  /** How the places are arranged, and the array that strengthens them. */
  shape: number;
  array: number;
}

/**
 * One object fills all slots at first, so an empty line-up must be replaced, not changed in place.
 * "7.8" changes just those line-ups that contain the hero, which this one doesn't.
 */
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

/** How strong each line-up is, and has ever been. */
const powers = ofPlayer(
  'powers',
  { scores: [] as number[], topscores: [] as number[] },
  (player, now) => player.send('2.60', now),
);

/** To be called whenever heroes have become stronger. */
export function measure(player: Player) {
  // Training comes first, because a hero's level is part of his power.
  const { all } = lineUps(player);
  // Assists are trained as well, though the scores below count just the heroes in places.
  for (const id of all.flatMap(idsIn)) train(player, heroOf(player, id));
  const { scores, topscores } = powers(player);
  all.forEach((lineUp, kind) => {
    // Ids without a hero are skipped rather than failing the sum.
    const heroes = lineUp.heroes.flatMap(({ cardonlyid }) => heroOf(player, cardonlyid) ?? []);
    scores[kind] = heroes.reduce((sum, hero) => sum + powerOf(hero), 0);
    // The best score doesn't fall: after 900, a score of 700 leaves 900 here.
    topscores[kind] = Math.max(scores[kind], topscores[kind] ?? 0);
  });
}

/** Heroes of line-ups are as experienced as the player. */
function train(player: Player, hero: Hero | undefined) {
  // A hero who is already ahead keeps his level: 40 stays 40 for a player of level 35. Nothing
  // here lowers it when he leaves the line-up.
  if (hero) hero.lev = Math.max(hero.lev, role(player).level);
}

/** What a hero is worth by himself; what he wears isn't counted. */
function powerOf({ cardid, lev, insqua = 0, task = 0 }: Hero): number {
  const template = GetLB('cards_cp').getDetail(cardid, null, false, false);
  if (!template) return 0;
  const attrs = AttrKind.GetPercentAbiIntoFinal(getBaseAttr({ lev, insqua }, template, task));
  return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
}

/** None for a shape that the player can't use yet. */
function placesOf(player: Player, shape: number): number[] {
  const row = GetLB('zhenxing_cp').getDetail(shape, null, false, false);
  // A shape of '1|3|4' gives [1, 3, 4]. Callers take an empty list as "not usable", whether the
  // row is unknown or its level too high.
  return !row || row.lev > role(player).level ? [] : row.fmts.split('|').map(Number);
}

/** The player's first heroes, the leader among them. */
function firstLineUp(player: Player): LineUp {
  const places = placesOf(player, FIRST_SHAPE).slice(0, MOST_HEROES);
  const { all } = heroes(player);
  // Relies on the player having a hero for each of these places, so up to five.
  const placed = places.map((postype, i) => ({ cardonlyid: all[i]!.cardonlyid, postype }));
  return { heroes: placed, lord: 0, shape: FIRST_SHAPE, array: 0 };
}

/**
 * Refuses a line-up that breaks a rule and changes nothing itself. The order decides which code
 * the player gets, and later steps build on earlier ones: families can be compared once all heroes
 * are known to exist.
 */
function check(player: Player, wanted: pbSetFormation) {
  const { ftype, cardids, afinfos, zhenxingindex } = wanted;
  if (ftype < 0 || ftype >= KINDS) refuse(WRONG_KIND);
  if (!cardids.length || cardids.length > MOST_HEROES) refuse(WRONG_COUNT);
  const ids = cardids.map(({ cardonlyid }) => cardonlyid);
  const placed = ids.map((id) => heroOf(player, id) ?? refuse(NO_SUCH_HERO));
  if (new Set(ids).size < ids.length) refuse(TWICE);
  // Two different ids may still be of one family, which the test for equal ids can't tell.
  if (new Set(placed.map(familyOf)).size < ids.length) refuse(SAME_FAMILY);
  if (!ids.includes(leaderOf(player))) refuse(NO_LEADER);

  const assists = new Set(afinfos.map(({ cardonlyid }) => cardonlyid));
  const isFit = (id: number) => heroOf(player, id) && !ids.includes(id);
  // Three cases share this code: an assist named twice, more than three of them, and one who is
  // unknown or already has a place.
  if (assists.size < afinfos.length || assists.size > MOST_ASSISTS || ![...assists].every(isFit)) {
    refuse(NO_ASSIST);
  }
  // Nobody has any yet.
  if (wanted.godweaponindex) refuse(NO_SUCH_LORD);
  if (wanted.zhenfatype) refuse(NO_SUCH_ARRAY);

  const free = placesOf(player, zhenxingindex);
  if (!free.length) refuse(NO_SUCH_SHAPE);
  const places = new Set(cardids.map(({ postype }) => postype));
  // Two heroes in one place make the set smaller than the list: places 3 and 3 leave one for two
  // heroes.
  if (places.size < ids.length || [...places].some((place) => !free.includes(place))) {
    refuse(WRONG_PLACE);
  }
}

export const feature: Feature = {
  login(player) {
    const { all } = lineUps(player);
    // Happens once: afterwards neither "7.2" nor "7.8" can leave this line-up empty. The other
    // kinds stay empty until the player saves them.
    if (!all[0]!.heroes.length) all[0] = firstLineUp(player);
    measure(player);
  },

  levelUp: measure,

  // Waiting to help counts as use, as `idsIn` includes the assists.
  usesHero: (player, id) => lineUps(player).all.some((lineUp) => idsIn(lineUp).includes(id)),

  requests: {
    '7.2': resultAs('7.3', (player, wanted) => {
      check(player, wanted);
      const { ftype, cardids, afinfos, syncother } = wanted;
      const { all } = lineUps(player);
      // With `syncother` the line-up goes to kinds 0 to 14, otherwise to the one asked for.
      for (const kind of syncother ? all.keys() : [ftype]) {
        // The kinds get separate heroes but share one list of assists, so that list must be
        // replaced and not edited, as "7.8" does by filtering.
        all[kind] = {
          heroes: cardids.map(({ cardonlyid, postype }) => ({ cardonlyid, postype })),
          assists: afinfos,
          lord: wanted.godweaponindex,
          shape: wanted.zhenxingindex,
          array: wanted.zhenfatype,
        };
      }
      // Looks at the result over all kinds, so it follows the change. A hero in several line-ups
      // counts once: the same five everywhere make 5, not 75.
      if (new Set(all.flatMap(idsIn)).size > MOST_IN_ALL) refuse(TOO_MANY_IN_ALL);
      measure(player);
      return { code: syncother ? SAVED_FOR_ALL : SAVED, parm1: ftype };
    }),

    /** Takes a hero out of all line-ups. */
    '7.8'(player, { cardonlyid }) {
      const { all } = lineUps(player);
      const its = all.filter((lineUp) => idsIn(lineUp).includes(cardonlyid));
      if (!its.length) refuse(IN_NONE);
      const isLast = ({ heroes }: LineUp) =>
        heroes.length === 1 && heroes[0]!.cardonlyid === cardonlyid;
      // Tested for all line-ups before the first is changed, so a refusal leaves him in each of
      // them. Being the last assist doesn't matter.
      if (its.some(isLast)) refuse(LAST_ONE);
      for (const lineUp of its) {
        lineUp.heroes = lineUp.heroes.filter((hero) => hero.cardonlyid !== cardonlyid);
        lineUp.assists = lineUp.assists?.filter((hero) => hero.cardonlyid !== cardonlyid);
      }
      // The current scores drop with the hero, while the best ones remain.
      measure(player);
      return 0;
    },
  },
};

function idsIn({ heroes, assists = [] }: LineUp): number[] {
  return [...heroes, ...assists].map(({ cardonlyid }) => cardonlyid);
}
