/** What heroes wear, and what can be made of it: strengthened, broken through to its next form, reset. */

import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbQuerySuperWeapon } from '#netData';
import { changesIn } from '../changes';
import { role } from '../core/accounts';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, take } from '../goods';
import { bag, type Item } from './bag';
import { heroOf, leaderOf } from './heroes';

/** From this part of the body on, only the leader wears something. */
const LEADERS_PARTS = 6;

/** Why a piece isn't put on or taken off. */
const NO_SUCH_PIECE = 1;
const NO_SUCH_HERO = 2;
const DOES_NOT_FIT = 3;

/** What can be done with a piece by "3.179", and how it ends. */
const STRENGTHEN = 0;
const BREAK_THROUGH = 1;
const RESET = 2;
/**
 * Each kind of work reports success with its own code: 0 here, 21 for a break-through, 22 for a
 * reset.
 */
const STRENGTHENED = 0;
const NO_ITEM = 3;
const TOO_EXPENSIVE = 5;
/**
 * Missing items when strengthening. A break-through reports the same lack as 16.
 */
const LACKS_ITEMS = 6;
const CANNOT = 7;
const IS_HIGHEST = 9;
const HAS_NO_NEXT_FORM = 15;
const LACKS_MATERIAL = 16;
const BROKEN_THROUGH = 21;
const WAS_RESET = 22;
const LEADER_IS_TOO_LOW = 24;
/** From this level on the leader no longer limits how far a piece goes. */
const FREE_LEVEL = 300;

const FIRST_PIECES = ['300301', '300302', '300303', '300304', '300401', '300501', '300502'];

/**
 * Holds the item itself and not just its id, because a worn piece is taken out of the bag.
 */
interface Worn {
  hero: number;
  item: Item;
}

/**
 * The first time, everything worn is sent, grouped by hero. After that only differences go out,
 * matched by item id: first the pieces, then the full list of each hero concerned.
 */
const equipment = ofPlayer('equipment', { worn: [] as Worn[] }, (player, { worn }, before) => {
  if (!before) {
    player.send('3.25', { cardequips: worn.map(({ item }) => item) });
    player.send('3.24', { theitems: [...new Set(worn.map(({ hero }) => hero))].map(listOf(worn)) });
    return;
  }
  const { changed, gone } = changesIn(worn, before.worn, ({ item }) => item.i64ItemID);
  for (const { item } of changed) player.send('3.28', { theitem: item });
  for (const { item } of gone) player.send('3.28', { delitemonlyid: item.i64ItemID });
  // Heroes of removed pieces are included, so one who has taken off the last piece gets an empty
  // list.
  for (const cardonlyid of new Set([...changed, ...gone].map(({ hero }) => hero))) {
    player.send('3.24', { theitems: [listOf(worn)(cardonlyid)], cardonlyid });
  }
});

const listOf = (worn: readonly Worn[]) => (cardonlyid: number) => ({
  cardonlyid,
  itemonlyids: worn.filter(({ hero }) => hero === cardonlyid).map(({ item }) => item.i64ItemID),
});

function rowOf({ dwBaseID }: Item) {
  return GetLB('zhuangbei_cp').getDetail(dwBaseID, null, false, false);
}

/** Puts a piece on, and says which one it replaces. */
function putOn(player: Player, id: OnlyId, hero: number): { part: number; replaced: OnlyId } {
  const owned = bag(player);
  const item = owned.items.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(NO_SUCH_PIECE);
  // An item without a row in the equipment table can't be worn and is refused like a missing one.
  const part = rowOf(item)?.index ?? refuse(NO_SUCH_PIECE);
  if (!heroOf(player, hero)) refuse(NO_SUCH_HERO);
  // Part 5 fits any hero, while part 6 is refused for all but the leader.
  if (part >= LEADERS_PARTS && hero !== leaderOf(player)) refuse(DOES_NOT_FIT);
  const { worn } = equipment(player);
  const before = worn.find((one) => one.hero === hero && rowOf(one.item)?.index === part);
  if (before) takeOff(player, before);
  owned.items = owned.items.filter((one) => one !== item);
  worn.push({ hero, item });
  return { part, replaced: before?.item.i64ItemID ?? 0 };
}

/**
 * The piece must be the very object from the worn list. A copy would not be filtered out, yet
 * would still be added to the bag, and the item would exist twice.
 */
function takeOff(player: Player, piece: Worn) {
  const all = equipment(player);
  all.worn = all.worn.filter((one) => one !== piece);
  bag(player).items.push(piece.item);
}

/** A piece that somebody wears, or that lies in the bag. */
function pieceOf(player: Player, id: OnlyId): Item {
  // Returns the stored object, not a copy: the works below change it in place, wherever it lies.
  const all = [...equipment(player).worn.map(({ item }) => item), ...bag(player).items];
  return all.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(NO_ITEM);
}

// ---- what is made of a piece -----------------------------------------------------------------------

function strengthen(player: Player, item: Item): number {
  const level = item.intenlev ?? 0;
  // Levels and their costs depend on the part of the body, not on the single piece.
  const steps = GetLB('baseinten_cp').getDetail(rowOf(item)?.index ?? refuse(CANNOT), null, false);
  if (!steps) refuse(CANNOT);
  // The table ends at the highest level, so a missing next row means that the piece is there
  // already.
  if (!steps[level + 1]) refuse(IS_HIGHEST);
  const leader = role(player).level;
  // A piece may reach half the leader's level. With a leader of level 41 the limit is 20.5, so
  // going to 20 is allowed and going to 21 is refused.
  if (leader < FREE_LEVEL && level + 1 > leader / 2) refuse(LEADER_IS_TOO_LOW);
  // The price of a step stands in the row of the level it starts from: going from 4 to 5 costs
  // what row 4 says.
  const { consumeProp, consumeRes } = steps[level]!;
  if (consumeProp) take(player, [consumeProp], LACKS_ITEMS);
  if (consumeRes) take(player, [consumeRes], TOO_EXPENSIVE);
  item.intenlev = level + 1;
  return STRENGTHENED;
}

function breakThrough(player: Player, item: Item): number {
  const row = rowOf(item);
  if (!row?.tupoDstEquipId) refuse(HAS_NO_NEXT_FORM);
  const { tupoConsumeProp, tupoConsumeRes } = row;
  take(player, tupoConsumeProp, LACKS_MATERIAL);
  if (tupoConsumeRes) take(player, [tupoConsumeRes], TOO_EXPENSIVE);
  // Only the base id changes. The piece keeps its own id and its strengthening, and stays on the
  // hero who wears it.
  item.dwBaseID = row.tupoDstEquipId;
  return BROKEN_THROUGH;
}

function reset(player: Player, item: Item): number {
  // A piece that was never strengthened, or was already reset, has nothing to give back and is
  // refused.
  const level = item.intenlev || refuse(CANNOT);
  const steps = GetLB('baseinten_cp').getDetail(rowOf(item)?.index ?? refuse(CANNOT), null, false);
  // What is returned comes from the row of the present level alone, so that row has to cover all
  // the steps below it.
  give(player, steps?.[level]?.backItem ?? '');
  item.intenlev = 0;
  return WAS_RESET;
}

const works: Record<number, (player: Player, item: Item) => number> = {
  [STRENGTHEN]: strengthen,
  [BREAK_THROUGH]: breakThrough,
  [RESET]: reset,
};

function work(player: Player, { optype, itemonlyid, cardonlyid }: pbQuerySuperWeapon) {
  const item = pieceOf(player, itemonlyid);
  // An unknown kind of work has no entry here and is refused as impossible.
  const thecode = (works[optype] ?? refuse(CANNOT))(player, item);
  // Read after the work is done, so the answer carries the new level and the new base id.
  const { intenlev: itemintenlev = 0, dwBaseID: itemnewbaseid } = item;
  return { optype, itemonlyid, cardid: cardonlyid, thecode, itemintenlev, itemnewbaseid };
}

export const feature: Feature = {
  // Joins the ids into one text, one of each piece: 300301_1|300302_1 and so on.
  newPlayer: (player) => give(player, FIRST_PIECES.map((id) => `${id}_1`).join('|')),

  losesHero(player, id) {
    // Taking off replaces the worn list instead of shortening it, so this loop goes on over the
    // old list and skips no piece.
    for (const piece of equipment(player).worn) if (piece.hero === id) takeOff(player, piece);
  },

  requests: {
    '3.6': answeredBy(
      '3.19',
      (nErrorCode) => ({ nErrorCode }),
      (player, { i64WearId, cardonlyid }) => {
        const { part, replaced } = putOn(player, i64WearId, cardonlyid);
        return { btPos: part, i64WearId, i64TakeOffId: replaced };
      },
    ),

    '3.7': answeredBy(
      '3.16',
      (thecode) => ({ thecode }),
      (player, { itemid, cardonlyid }) => {
        const { worn } = equipment(player);
        // Hero and item must both match, so a piece named with the wrong hero counts as missing.
        const piece = worn.find(
          ({ hero, item }) => hero === cardonlyid && item.i64ItemID === itemid,
        );
        takeOff(player, piece ?? refuse(NO_SUCH_PIECE));
        return { itemid, cardonlyid };
      },
    ),

    '3.179': answeredBy(
      '3.180',
      (thecode, { optype, itemonlyid }) => ({ thecode, optype, itemonlyid }),
      work,
    ),
  },
};
