/**
 * Ornaments: wearing, crafting and dismantling them. Each has its own attributes, and heroes wear
 * up to four.
 */

import { OrnamentMove, OrnamentWork, refundOf, starsForOrnaments } from '#logic/entity/ornaments';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbLSEquip, pbLSOp } from '#netData';
import { multiplied } from '#utils/pairs';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, handOver, take, unveil } from '../goods';
import { type Hero, heroOf, starsOf } from '../player/heroes';
import { takeOut } from '../singles';
import { addOrnament, type Ornament, ornaments, rowOf } from './ornamentBag';
import { hasPendingResults, refused, TEN_PENDING, workOn } from './ornamentWork';

/** Error codes of putting on and taking off. */
const TOO_MANY = 1;
const NO_SUCH_ORNAMENT = 4;
const NO_SUCH_HERO = 5;
const PLACE_IS_TAKEN = 7;
const LACKS_STARS = 8;

/**
 * Belongs to dismantling, whose refusals are answered with 3.169 like other work on ornaments.
 */
const WRONG_ORNAMENT = 14;

/** Error codes of crafting. */
const NO_RECIPE = 1;
/**
 * Numbers overlap with those of wearing: 1 is too many ornaments there, but no recipe here. The
 * request decides which meaning applies.
 */
const LACKS_MATERIAL = 2;

/** Levels of testers' ornaments, and the number of refinements for each level. */
const FIRST_LEVELS = [0, 3, 0, 0, 8, 0, 12];
/**
 * A tester's ornament of level 3 starts with 24 refinements, one of level 12 with 96.
 */
const TRIES_A_LEVEL = 8;

/**
 * Takes the ornaments out of the bag, so the caller has to place or use up what it gets. An empty
 * list is refused with the same code as a wrong id.
 */
function fromBag(player: Player, ids: readonly number[], code: number): Ornament[] {
  if (!ids.length) refuse(code);
  return takeOut(ornaments(player), ids, ({ onlyid }) => onlyid, code);
}

function putOn(player: Player, hero: Hero, ids: readonly number[]) {
  const added = fromBag(player, ids, NO_SUCH_ORNAMENT);
  const places = added.map((one) => rowOf(one).pos);
  // Two new ornaments for one place can't both be worn: places 1 and 1 make a set of one, which is
  // less than two.
  if (new Set(places).size < places.length) refuse(PLACE_IS_TAKEN);
  const star = starsOf(hero);
  // The hero needs the stars for wearing ornaments at all, and also those of the most demanding
  // new one.
  if (star < starsForOrnaments() || added.some((one) => rowOf(one).drawstar > star))
    refuse(LACKS_STARS);
  const worn = (hero.lsitms ?? []) as Ornament[];
  // New ornaments push out worn ones from their places. With 1 and 2 worn, adding 2 and 3 returns
  // the old 2 to the bag and leaves three worn.
  const replaced = worn.filter((one) => places.includes(rowOf(one).pos));
  ornaments(player).bag.push(...replaced);
  hero.lsitms = [...worn.filter((one) => !replaced.includes(one)), ...added] as pbLSEquip[];
}

function takeOff(player: Player, hero: Hero, ids: readonly number[]) {
  const worn = (hero.lsitms ?? []) as Ornament[];
  const taken = worn.filter(({ onlyid }) => ids.includes(onlyid));
  // Comparing lengths refuses ids that aren't worn, and also repeated ones: 7 and 7 find one
  // ornament for two ids. Nothing has moved yet at this point.
  if (!ids.length || taken.length !== ids.length) refuse(NO_SUCH_ORNAMENT);
  hero.lsitms = worn.filter((one) => !taken.includes(one)) as pbLSEquip[];
  ornaments(player).bag.push(...taken);
}

function dismantle(player: Player, query: pbLSOp) {
  // Pending results refer to an ornament by id, so they must be settled before it disappears.
  if (query.fjitms.some((id) => hasPendingResults(player, id))) refuse(TEN_PENDING);
  handOver(player, refundOf(fromBag(player, query.fjitms, WRONG_ORNAMENT)));
  return { query };
}

/** Crafts ornaments from a recipe. */
function craft(player: Player, index: number, count: number) {
  const recipe = GetLB('duihuan_cp').find(index) ?? refuse(NO_RECIPE);
  take(player, multiplied(recipe.type, count), LACKS_MATERIAL);
  unveil(player, multiplied(recipe.rwd, count));
}

export const feature: Feature = {
  newTester(player) {
    give(player, '430033_5000|206087_100|430034_40|430035_20');
    give(player, '430051_3|430052_3|430053_3|430054_3');
    for (const [at, { id }] of CmnTable.GetLBList('lingshi_cp').entries()) {
      // The levels repeat after seven rows: row 8 gets the level at 1, which is 3.
      const level = FIRST_LEVELS[at % FIRST_LEVELS.length]!;
      const made = addOrnament(player, id);
      const levels = { intenlv: level, MaxIntenLv: level, XLCount: level * TRIES_A_LEVEL };
      if (level) Object.assign(made, levels);
    }
  },

  losesHero(player, id) {
    // The hero must still exist when this runs, or the worn ornaments couldn't be returned to the
    // bag.
    const hero = heroOf(player, id)!;
    ornaments(player).bag.push(...(hero.lsitms ?? []));
    hero.lsitms = [];
  },

  requests: {
    /** Puts ornaments on or takes them off. */
    '3.165': (player, { optype, cardonlyid, itms }) => {
      const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
      const ids = itms.map(({ itemid }) => itemid);
      if (ids.length > 4) refuse(TOO_MANY);
      // Any other `optype` takes off.
      if (optype === OrnamentMove.putOn) putOn(player, hero, ids);
      else takeOff(player, hero, ids);
      return 0;
    },

    '3.168': answeredBy('3.169', refused, (player, query) =>
      query.optype === OrnamentWork.resolve ? dismantle(player, query) : workOn(player, query),
    ),

    '3.155': (player, { idx, num }) => {
      // Keeps zero and negative counts away from the multiplied costs and rewards.
      if (num < 1) refuse(NO_RECIPE);
      craft(player, idx, num);
      return 0;
    },
  },
};
