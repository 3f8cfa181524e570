/** Treasures: activating the heroes' own ones, composing others, and raising and recasting them. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import {
  costOfStep,
  isBreakthrough,
  ownTreasure,
  treasureRow,
  treasureSteps,
} from '#logic/entity/treasures';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import { bag } from '../player/bag';
import { pieceOf, putOn, wearerOf, wornBy } from '../player/equipment';
import { familyOf, heroOf, starsOf } from '../player/heroes';

/** Row of `opengrids_cp` with the stars that heroes need to wear a treasure. */
const PLACE = 25;

/** Error codes of activating. */
const NO_SUCH_HERO = 1;
const HAS_ONE = 2;
const HAS_NONE_OF_HIS_OWN = 3;
const TOO_EXPENSIVE = 4;
const LACKS_STARS = 6;

/** Error codes of raising. Breakthroughs have different ones. */
const Raising = { missing: 1, cost: 2, highest: 3, wrongWay: 10, stars: 12 };
/**
 * Has the same keys as `Raising`, so that `raise` can take either set and answer each request with
 * its own numbers.
 */
const BreakthroughCode = { missing: 1, cost: 3, highest: 4, wrongWay: 6, stars: 7 };

/** Error codes of recasting. */
const IS_NEW = 2;
const NO_INGOTS = 3;

/** Error codes of composing. */
const NO_RECIPE = 2;
const LACKS_MATERIAL = 3;

/**
 * Checks everything that could refuse the hero, then takes the price, puts the new treasure in the
 * bag and moves it from there to the hero. Returns the id of the piece that he now wears.
 */
function activate(player: Player, id: number): OnlyId {
  const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
  // `treasureRow` picks the treasures out of all that the hero wears, so any treasure blocks
  // activation, not just his own.
  const isWorn = wornBy(player, id).some(({ dwBaseID }) => treasureRow(dwBaseID));
  if (isWorn) refuse(HAS_ONE);
  const own = ownTreasure(familyOf(hero)) ?? refuse(HAS_NONE_OF_HIS_OWN);
  if (starsOf(hero) < GetLB('opengrids_cp').getDetail(PLACE)!.star) refuse(LACKS_STARS);
  // Step 0 holds the price of getting the treasure itself; `raise` starts at step 1.
  take(player, costOfStep(treasureSteps(own.id)[0]!), TOO_EXPENSIVE);
  give(player, [[own.id, 1]]);
  // The bag may already hold a piece with the same base id, so the search runs from the end of the
  // list.
  const { i64ItemID } = bag(player).items.findLast(({ dwBaseID }) => dwBaseID === own.id)!;
  putOn(player, i64ItemID, id);
  did(player, Deed.GROWTH);
  return i64ItemID;
}

/** Raises a treasure by a level. Breakthroughs are levels with a separate request. */
function raise(player: Player, id: OnlyId, codes: typeof Raising, breaksThrough: boolean) {
  const treasure = pieceOf(player, id);
  // A missing level counts as 0. The new level is also the index of its step: with five steps, 0
  // to 4, a treasure at level 3 uses step 4, and one at level 4 finds no step and is refused as
  // the highest.
  const level = (treasure.gemstoneID ?? 0) + 1;
  const steps = treasureSteps(treasure.dwBaseID);
  if (!steps.length) refuse(codes.missing);
  const step = steps[level] ?? refuse(codes.highest);
  // Each request handles one sort of step only. A breakthrough sent as a plain raise gets code 10,
  // and a plain step sent as a breakthrough gets 6.
  if (isBreakthrough(step) !== breaksThrough) refuse(codes.wrongWay);
  // Stars matter only while a hero wears the treasure; one without a wearer can be raised
  // regardless.
  const wearer = heroOf(player, wearerOf(player, id));
  if (wearer && starsOf(wearer) < step.needStar) refuse(codes.stars);
  // The price comes after all other checks, and the level is written only once it is paid.
  take(player, costOfStep(step), codes.cost);
  treasure.gemstoneID = level;
  did(player, Deed.GROWTH);
  return { level, nparm: treasure.nparm ?? 0 };
}

/**
 * Sets a treasure back to level 0 for a fixed price and hands over what the step of its present
 * level lists. Only that one row counts: at level 7 it is `backItem` of step 7, not a sum over
 * steps 1 to 7.
 */
function recast(player: Player, id: OnlyId) {
  const treasure = pieceOf(player, id);
  const level = treasure.gemstoneID || refuse(IS_NEW);
  const step = treasureSteps(treasure.dwBaseID)[level] ?? refuse(IS_NEW);
  take(player, GlobalID.getStrVal(GameValue.recastPrice), NO_INGOTS);
  handOver(player, step.backItem);
  treasure.gemstoneID = treasure.nparm = 0;
}

export const feature: Feature = {
  newTester: (player) => give(player, '480031_500'),

  requests: {
    '3.118': answeredBy(
      '3.119',
      (thecode, { cardonlyid }) => ({ thecode, cardonlyid: Number(cardonlyid) }),
      (player, { cardonlyid }) => {
        const hero = Number(cardonlyid);
        return { cardonlyid: hero, itemonlyid: activate(player, hero) };
      },
    ),

    '3.106': answeredBy(
      '3.107',
      (thecode, { itemonlyid }) => ({ thecode, itemonlyid }),
      (player, { itemonlyid, cardonlyid }) => {
        const { level: newilev, nparm } = raise(player, itemonlyid, Raising, false);
        return { itemonlyid, cardonlyid, newilev, nparm };
      },
    ),

    '3.163': answeredBy(
      '3.164',
      (thecode, querymsg) => ({ thecode, querymsg }),
      (player, querymsg) => {
        const { level: newlev, nparm } = raise(player, querymsg.itemonlyid, BreakthroughCode, true);
        return { querymsg, newlev, nparm };
      },
    ),

    '3.137': answeredBy(
      '3.138',
      (retCode, { itemOnlyId }) => ({ retCode, itemOnlyId }),
      (player, { itemOnlyId, cardonlyId: cardOnlyId }) => {
        recast(player, itemOnlyId);
        return { itemOnlyId, cardOnlyId };
      },
    ),

    '3.34': (player, { synthesiseid, syncount }) => {
      const recipes = GetLB('itemmerage_cp').where({ id: synthesiseid });
      const { id: made, cost } = recipes[0] ?? refuse(NO_RECIPE);
      // A count of 0 or less would skip the loop below, so nothing would be paid before `give`.
      if (syncount < 1) refuse(NO_RECIPE);
      for (let times = 0; times < syncount; times++) take(player, cost, LACKS_MATERIAL);
      give(player, [[made, syncount]]);
      return { code: 0, parm1: made, parm2: syncount };
    },
  },
};
