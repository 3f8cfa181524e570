/** The forge: composing equipment, infusing divine weapons and their breakthroughs, and melting. */

import { Resource } from '#enmu/item';
import {
  divineRow,
  isFull,
  MAX_FOOD,
  nourishment,
  othersNeeded,
  servesBreakthrough,
} from '#logic/entity/divineWeapons';
import { canMelt, MAX_MELTED, meltedInto } from '#logic/entity/melting';
import { isPlain, type Recipe, recipeFrom, recipesOf } from '#logic/entity/recipes';
import { refundOf } from '#logic/entity/sale';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbQuerySBOp } from '#netData';
import { summed } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import { bag, type Item } from '../player/bag';
import { pieceOf, wearerOf } from '../player/equipment';

/** Result codes of composing. */
const COMPOSED = 0;
const NO_COPPER = 1;
const TOO_FEW = 3;
const NO_RECIPE = 6;
const NO_COUNT = 7;
const NOTHING_TO_COMPOSE = 8;

/** Request type for infusing, and the error codes of divine weapons. */
const INFUSE = 0;
const HAS_GEM = 2;
/**
 * Covers pieces missing from the bag, pieces without nourishment, the weapon itself and an empty
 * selection.
 */
const NO_FOOD = 3;
const IS_FULL = 4;
const TOO_MUCH = 7;
const CHOSEN_TWICE = 8;
const NOT_DIVINE = 9;
const NOT_FULL = 12;
const HAS_NO_NEXT_FORM = 13;
/**
 * Covers a wrong number of pieces, missing or unsuitable ones, and the weapon itself.
 */
const WRONG_MATERIAL = 14;

/** Error codes of melting. */
const NOT_THERE = 3;
const TOO_MANY = 4;

/** Takes single items out of the bag. Refuses with `code` if one is missing. */
function takeOut(player: Player, ids: readonly OnlyId[], code: number): Item[] {
  const owned = bag(player);
  const taken = ids.map((id) => {
    const item = owned.items.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(code);
    // Emptied items stay in the bag until the loop is done. A single item listed twice is
    // therefore found again, but with a count of 0, and refused.
    if (!item.dwCount) refuse(code);
    item.dwCount--;
    return item;
  });
  owned.items = owned.items.filter(({ dwCount }) => dwCount > 0);
  return taken;
}

// ---- composing ----------------------------------------------------------------------------------

function copiesOf(player: Player, id: number): Item[] {
  return bag(player).items.filter((item) => item.dwBaseID === id && isPlain(item));
}

/**
 * Each bag entry serves as one copy. With a count of 3 and 2 pieces, 6 copies and twice the gold
 * are needed. Copies are checked before copper, so a player short of both gets TOO_FEW.
 */
function compose(player: Player, { source, target, count, gold }: Recipe, pieces: number) {
  const copies = copiesOf(player, source).slice(0, count * pieces);
  if (copies.length < count * pieces) refuse(TOO_FEW);
  take(player, [[Resource.COPPER, gold * pieces]], NO_COPPER);
  takeOut(
    player,
    copies.map(({ i64ItemID }) => i64ItemID),
    TOO_FEW,
  );
  give(player, [[target, pieces]]);
  did(player, Deed.COMPOSE, pieces);
}

/** Composes along a chain of recipes, where each one uses what the previous one has made. */
function composeChain(player: Player, chain: readonly Recipe[]) {
  let composed = 0;
  for (const recipe of chain) {
    // Counted inside the loop, when the products of the previous recipe are already in the bag. 7
    // copies at 3 a piece make 2 and leave 1 over.
    const pieces = Math.floor(copiesOf(player, recipe.source).length / recipe.count);
    compose(player, recipe, pieces);
    composed += pieces;
  }
  // `composed` includes intermediate pieces, so this refuses only if no recipe of the chain made
  // anything.
  if (!composed) refuse(NOTHING_TO_COMPOSE);
}

// ---- divine weapons -----------------------------------------------------------------------------

/** Consumes pieces, and refunds what was invested in them. */
function eat(player: Player, ids: readonly OnlyId[], code: number): Item[] {
  const eaten = takeOut(player, ids, code);
  // Items keep their level in `intenlev`, which is passed on as `level`. A missing one counts as
  // 0.
  for (const piece of eaten) give(player, refundOf({ ...piece, level: piece.intenlev ?? 0 }));
  return eaten;
}

/**
 * Feeds pieces to a weapon and adds their nourishment to `nparm`, which holds its progress.
 */
function infuse(player: Player, weapon: Item, { onlyids, additem }: pbQuerySBOp) {
  const { dwBaseID: id, nparm = 0 } = weapon;
  if (isFull(id, nparm)) refuse(IS_FULL);
  const food = [...onlyids, ...additem];
  if (food.length > MAX_FOOD) refuse(TOO_MUCH);
  // A weapon that lies in the bag could otherwise be taken out as its own food.
  if (food.includes(weapon.i64ItemID)) refuse(NO_FOOD);
  const eaten = eat(player, food, NO_FOOD);
  // Gem slots whose `gemitemid` is 0 or unset count as empty.
  if (eaten.some(({ gems = [] }) => gems.some(({ gemitemid }) => gemitemid))) refuse(HAS_GEM);
  const gains = eaten.map(({ dwBaseID }) => nourishment(id, dwBaseID) || refuse(NO_FOOD));
  // An empty selection passes all the checks above and ends here.
  if (!gains.length) refuse(NO_FOOD);
  const sum = gains.reduce((all, one) => all + one, nparm);
  // Progress stops at the limit and the surplus is lost: 90 with gains of 8 and 5 makes 103, which
  // a limit of 100 cuts to 100.
  weapon.nparm = Math.min(divineRow(id)!.topLimit, sum);
}

function breakThrough(player: Player, weapon: Item, { onlyids }: pbQuerySBOp) {
  const { dwBaseID: id, nparm = 0 } = weapon;
  const target = divineRow(id)!.tupoDstEquipId || refuse(HAS_NO_NEXT_FORM);
  if (!isFull(id, nparm)) refuse(NOT_FULL);
  // The number of pieces has to match exactly, since surplus ones would be consumed as well.
  const isWrong = onlyids.length !== othersNeeded(id) || onlyids.includes(weapon.i64ItemID);
  if (isWrong) refuse(WRONG_MATERIAL);
  for (const { dwBaseID } of eat(player, onlyids, WRONG_MATERIAL)) {
    if (!servesBreakthrough(id, dwBaseID)) refuse(WRONG_MATERIAL);
  }
  // Changes the item in place, so it keeps its `i64ItemID` and its other fields. Progress towards
  // the next form starts at 0.
  weapon.dwBaseID = target;
  weapon.nparm = 0;
}

export const feature: Feature = {
  newTester: (player) => give(player, '300701_4'),

  requests: {
    '3.100': answeredBy(
      '3.101',
      'thecode',
      (player, { isbatch, srcequipid, targetnum, equippos, meragetype }) => {
        // A batch ignores `targetnum` and makes as many pieces as the copies allow.
        if (isbatch) composeChain(player, recipesOf(equippos, !!meragetype));
        else if (targetnum < 1) refuse(NO_COUNT);
        else compose(player, recipeFrom(srcequipid) ?? refuse(NO_RECIPE), targetnum);
        return { thecode: COMPOSED };
      },
    ),

    '3.139': (player, query) => {
      const { srcitm: parm1, qtype: parm2, onlyids } = query;
      const weapon = pieceOf(player, parm1);
      if (!divineRow(weapon.dwBaseID)) refuse(NOT_DIVINE, { parm2 });
      if (new Set(onlyids).size < onlyids.length) refuse(CHOSEN_TWICE);
      // Any type other than INFUSE is handled as a breakthrough.
      (parm2 === INFUSE ? infuse : breakThrough)(player, weapon, query);
      const parm4 = wearerOf(player, parm1) ? 1 : 0;
      // Read after the change, so `parm3` is the new progress and `parm5` the new form after a
      // breakthrough.
      return { code: 0, parm1, parm2, parm3: weapon.nparm ?? 0, parm4, parm5: weapon.dwBaseID };
    },

    '3.30': (player, { item64id: items }) => {
      if (!items.length) refuse(NOT_THERE);
      if (items.length > MAX_MELTED) refuse(TOO_MANY);
      const melted = takeOut(player, items, NOT_THERE);
      // Pieces that can't be melted are reported with the same code as missing ones.
      if (!melted.every(({ dwBaseID }) => canMelt(dwBaseID))) refuse(NOT_THERE);
      handOver(player, summed(melted.flatMap(meltedInto)));
      player.send('3.40', { items });
      return 0;
    },
  },
};
