/** Equipment worn by heroes, and ways to improve it: strengthening, breakthrough, reset. */

import { QueryType } from '#enmu/cmn/QueryType';
import { divineRow } from '#logic/entity/divineWeapons';
import type { Piece } from '#logic/entity/gearAttrs';
import { isLeaders, starsFor } from '#logic/entity/leaderPlaces';
import { costOfNext, EquipWork, isHeldBack, mayReach, stepsOf } from '#logic/entity/strengthening';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbQuerySuperWeapon } from '#netData';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, has, take } from '../goods';
import { changesIn } from '../singles';
import { bag, type Item } from './bag';
import { heroOf, leaderOf, starsOf } from './heroes';
import { serverDay } from './role';

/** Error codes of putting on and taking off. */
const NO_SUCH_PIECE = 1;
const NO_SUCH_HERO = 2;
const DOES_NOT_FIT = 3;

/** Result codes of improving a piece. */
const STRENGTHENED = 0;
/**
 * `pieceOf` also refuses with this code if its caller names no other.
 */
const NO_ITEM = 3;
const TOO_EXPENSIVE = 5;
const LACKS_ITEMS = 6;
const CANNOT = 7;
const IS_HIGHEST = 9;
const HAS_NO_NEXT_FORM = 15;
const LACKS_MATERIAL = 16;
const BROKEN_THROUGH = 21;
const WAS_RESET = 22;
const LEADER_IS_TOO_LOW = 24;

/** The basic slots, which are strengthened together, and the error codes for that. */
const BASIC_PARTS = 4;
const TOO_POOR = 1;
const NOTHING_TO_STRENGTHEN = 2;
const NOBODY = 3;
const ALL_HALF_OF_LEADER = 5;

const FIRST_PIECES = [
  '300301',
  '300302',
  '300303',
  '300304',
  '300401',
  '300501',
  '300502',
  '300611',
];

/**
 * An item object is either in such an entry or in the bag. `putOn` and `takeOff` move it between
 * the two.
 */
interface Worn {
  hero: number;
  item: Item;
}

/**
 * One flat list for all heroes, so a hero's set is found by filtering. `tell` reports it in full
 * or, given an earlier state, only the differences.
 */
const equipment = ofPlayer('equipment', { worn: [] as Worn[] }, tell);

function tell(player: Player, { worn }: { worn: Worn[] }, before?: { worn: Worn[] }) {
  if (!before) {
    // The items go out before the lists that refer to them by id. Heroes who wear nothing get no
    // list here.
    player.send('3.25', { cardequips: worn.map(({ item }) => item) });
    player.send('3.24', { theitems: [...new Set(worn.map(({ hero }) => hero))].map(listOf(worn)) });
    return;
  }
  const { changed, gone } = changesIn(worn, before.worn, ({ item }) => item.i64ItemID);
  for (const { item } of changed) player.send('3.28', { theitem: item });
  for (const { item } of gone) player.send('3.28', { delitemonlyid: item.i64ItemID });
  // Swapping a piece puts the same hero into both `changed` and `gone`, and the set reduces that
  // to one message. A hero who lost the last piece gets an empty list.
  for (const cardonlyid of new Set([...changed, ...gone].map(({ hero }) => hero))) {
    player.send('3.24', { theitems: [listOf(worn)(cardonlyid)], cardonlyid });
  }
}

export function wornBy(player: Player, hero: number): Item[] {
  const own = equipment(player).worn.filter((piece) => piece.hero === hero);
  return own.map(({ item }) => item);
}

/** Replaces everything a hero wears, for residents. All pieces get the same strengthening level. */
export function outfit(player: Player, hero: number, pieces: readonly number[], intenlev: number) {
  const all = equipment(player);
  const before = all.worn.filter((piece) => piece.hero === hero);
  const others = all.worn.filter((piece) => piece.hero !== hero);
  const worn = pieces.map((dwBaseID, i): Worn => {
    // Ids are reused by position: a hero with three pieces who is given four keeps three ids and
    // gets one new one. Surplus old pieces vanish and don't go to the bag. Gems aren't carried
    // over either, because the item is built anew.
    const i64ItemID = before[i]?.item.i64ItemID ?? player.world.newId();
    return { hero, item: { i64ItemID, dwBaseID, dwCount: 1, intenlev } };
  });
  all.worn = [...others, ...worn];
}

/** A piece with its table rows; empty if it has expired. */
function pieceWithRows(item: Item, now: number): Piece[] {
  const { dwBaseID, intenlev = 0, nparm = 0, gemstoneID = 0, gems = [], endtime } = item;
  // A missing or zero `endtime` means that the piece doesn't expire. One that ends exactly now is
  // already left out.
  if (endtime && endtime <= now) return [];
  const equipInfo = rowOf(item);
  // The strengthening level is the index into the steps of the slot. The row stays undefined if
  // the slot has no steps.
  const szTpl = stepsOf(partOf(item))?.[intenlev];
  return [{ equipInfo, baseInfo: CmnTable.GetItemLB(dwBaseID), szTpl, nparm, gemstoneID, gems }];
}

/**
 * Takes the list first and the hero second, so that `tell` can pass the inner function straight to
 * `map`.
 */
const listOf = (worn: readonly Worn[]) => (cardonlyid: number) => ({
  cardonlyid,
  itemonlyids: worn.filter(({ hero }) => hero === cardonlyid).map(({ item }) => item.i64ItemID),
});

function rowOf({ dwBaseID }: Item) {
  return GetLB('zhuangbei_cp').find(dwBaseID);
}

/**
 * `??` keeps slot 0, which is a real slot. A piece without a row gets -1.
 */
const partOf = (item: Item) => rowOf(item)?.index ?? -1;

/** Puts a piece on and returns its slot and the piece it replaces. */
export function putOn(
  player: Player,
  id: OnlyId,
  hero: number,
): { part: number; replaced: OnlyId } {
  const owned = bag(player);
  // Only the bag is searched, so a piece that someone wears is refused here and must be taken off
  // first.
  const item = owned.items.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(NO_SUCH_PIECE);
  const part = rowOf(item)?.index ?? refuse(NO_SUCH_PIECE);
  const wearer = heroOf(player, hero) ?? refuse(NO_SUCH_HERO);
  const star = starsOf(wearer);
  // Slots of the leader need both the right hero and enough stars. The checks up to here come
  // before the first change, so a refused piece leaves everything as it was.
  if (isLeaders(part) && (hero !== leaderOf(player) || star < starsFor(part))) refuse(DOES_NOT_FIT);
  const all = equipment(player);
  // A hero wears one piece per slot, so the slot of the new piece tells which old one has to go.
  const before = all.worn.find((one) => one.hero === hero && rowOf(one.item)?.index === part);
  if (before) {
    if (part < BASIC_PARTS) transferLevel(item, before.item);
    takeOff(player, before);
  }
  // This reads the bag's list after `takeOff` has added the old piece to it, so only the new piece
  // disappears from it.
  owned.items = owned.items.filter((one) => one !== item);
  all.worn.push({ hero, item });
  return { part, replaced: before?.item.i64ItemID ?? 0 };
}

/**
 * Moves strengthening and gem to the new piece, which would otherwise make the hero weaker. The old
 * piece gets the lower level. Gems stay if the new piece has one or can't hold any.
 */
function transferLevel(item: Item, before: Item) {
  const [own = 0, other = 0] = [item.intenlev, before.intenlev];
  // With the new piece at 5 and the old one at 12, they end at 12 and 5. With 12 and 5 nothing is
  // swapped.
  if (other > own) [item.intenlev, before.intenlev] = [other, own];
  if (!rowOf(item)?.inlayGem || item.gems?.length || !before.gems?.length) return;
  Object.assign(item, { gems: before.gems, gemstoneID: before.gemstoneID });
  // Emptying the old piece makes this a move; otherwise the same gems would sit in both pieces.
  Object.assign(before, { gems: [], gemstoneID: 0 });
}

/**
 * Expects the entry itself from the list, because it is compared by identity. A copy would stay
 * worn and still be added to the bag.
 */
function takeOff(player: Player, piece: Worn) {
  const all = equipment(player);
  all.worn = all.worn.filter((one) => one !== piece);
  bag(player).items.push(piece.item);
}

/** Finds a piece, worn or in the bag. */
export function pieceOf(player: Player, id: OnlyId, missing = NO_ITEM): Item {
  const all = [...equipment(player).worn.map(({ item }) => item), ...bag(player).items];
  return all.find(({ i64ItemID }) => i64ItemID === id) ?? refuse(missing);
}

/** The wearer of a piece, 0 for none. */
export function wearerOf(player: Player, id: OnlyId): number {
  // A piece in the bag and an unknown id both give 0.
  return equipment(player).worn.find(({ item }) => item.i64ItemID === id)?.hero ?? 0;
}

// ---- improving ----------------------------------------------------------------------------------

function strengthen(player: Player, item: Item): number {
  const part = partOf(item);
  const level = item.intenlev ?? 0;
  if (!stepsOf(part)) refuse(CANNOT);
  // No cost for the next level means that there is no next level.
  const { consumeProp, consumeRes } = costOfNext(part, level) ?? refuse(IS_HIGHEST);
  if (!mayReach(level + 1, role(player).level)) refuse(LEADER_IS_TOO_LOW);
  if (isHeldBack(level, serverDay(player.world))) refuse(CANNOT);
  if (consumeProp) take(player, [consumeProp], LACKS_ITEMS);
  if (consumeRes) take(player, [consumeRes], TOO_EXPENSIVE);
  // The level rises only after both costs are paid, since a refusal above leaves the function.
  item.intenlev = level + 1;
  did(player, Deed.STRENGTHEN);
  did(player, Deed.GROWTH);
  return STRENGTHENED;
}

/**
 * Strengthens a hero's equipment as far as the player can pay, always the piece with the lowest
 * level first.
 */
function strengthenAll(player: Player, hero: number) {
  const worn = equipment(player).worn.filter((one) => one.hero === hero);
  const pieces = worn.map(({ item }) => item).filter((item) => partOf(item) < BASIC_PARTS);
  const levelOf = ({ intenlev = 0 }: Item) => intenlev;
  // A function rather than a list, because every step changes a level and thereby what can still
  // go on.
  const open = () => pieces.filter((item) => canGoOn(player, item));
  if (!open().length) {
    // One piece held back by the leader's level is enough for that answer. Otherwise, for instance
    // without any basic piece, there is nothing to strengthen.
    const isLeaderTooLow = pieces.some((item) => !mayReach(levelOf(item) + 1, role(player).level));
    refuse(isLeaderTooLow ? ALL_HALF_OF_LEADER : NOTHING_TO_STRENGTHEN);
  }
  // Must be read before the loop, which changes the levels in place.
  const before = masterOf(pieces);
  let steps = 0;
  for (;;) {
    // Levels 3, 5 and 4 become 4, 5, 4, then 5, 5, 4, then 5, 5, 5: the sort is stable, so the
    // earlier piece wins a tie. A piece that is too expensive is skipped, and cheaper ones go on.
    const next = open()
      .filter((item) => canPay(player, item))
      .sort((a, b) => levelOf(a) - levelOf(b))[0];
    if (!next) break;
    strengthen(player, next);
    steps++;
  }
  // Some piece was open, so only the price can have prevented the first step.
  if (!steps) refuse(TOO_POOR);
  const master = masterOf(pieces);
  const equips = pieces.map(({ i64ItemID, intenlev }) => ({ i64ItemID, intenlev }));
  // The bonus is reported only if this request changed it; 0 means no news, even if the hero has
  // one.
  return { cardoid: hero, equips, thiggernewsuit: master === before ? 0 : master };
}

/**
 * Tests the limits of `strengthen` without refusing, the price excepted. A limit added only there
 * would make `strengthenAll` fail in the middle of its loop.
 */
function canGoOn(player: Player, item: Item): boolean {
  const level = item.intenlev ?? 0;
  return (
    !!costOfNext(partOf(item), level) &&
    mayReach(level + 1, role(player).level) &&
    !isHeldBack(level, serverDay(player.world))
  );
}
function canPay(player: Player, item: Item): boolean {
  // The assertion holds because `strengthenAll` asks only about pieces that passed `canGoOn`,
  // which requires a cost.
  const { consumeProp, consumeRes } = costOfNext(partOf(item), item.intenlev ?? 0)!;
  return (
    has(player, consumeProp ? [consumeProp] : []) && has(player, consumeRes ? [consumeRes] : [])
  );
}

/** The set bonus reached by all four basic pieces; 0 for none. */
function masterOf(pieces: readonly Item[]): number {
  // Also keeps `Math.min` from running on an empty list, where it would give infinity and reach
  // every bonus.
  if (pieces.length < BASIC_PARTS) return 0;
  // The weakest piece decides: levels 12, 12, 12 and 7 count as 7. If rows needed 5 and 10, only
  // the first would be reached.
  const level = Math.min(...pieces.map(({ intenlev = 0 }) => intenlev));
  const reached = CmnTable.GetLBList('qianghuadashi_cp').filter(({ needLev }) => needLev <= level);
  return Math.max(0, ...reached.map(({ index }) => index));
}

function breakThrough(player: Player, item: Item): number {
  const row = rowOf(item);
  // Divine weapons are refused even if their row names a next form.
  if (!row?.tupoDstEquipId || divineRow(item.dwBaseID)) refuse(HAS_NO_NEXT_FORM);
  const { tupoConsumeProp, tupoConsumeRes } = row;
  take(player, tupoConsumeProp, LACKS_MATERIAL);
  if (tupoConsumeRes) take(player, [tupoConsumeRes], TOO_EXPENSIVE);
  // Only the template changes, so the piece keeps its id, level and gems. From now on `rowOf`
  // finds the row of the new form, while the costs above came from the old one.
  item.dwBaseID = row.tupoDstEquipId;
  did(player, Deed.GROWTH);
  return BROKEN_THROUGH;
}

function reset(player: Player, item: Item): number {
  // `||` refuses level 0 as well as a missing level, as there is nothing to give back.
  const level = item.intenlev || refuse(CANNOT);
  // The refund stands in the row of the current level and isn't summed over the steps, so it must
  // be read before the level is cleared.
  give(player, stepsOf(partOf(item))?.[level]?.backItem ?? '');
  item.intenlev = 0;
  return WAS_RESET;
}

/**
 * Each handler changes the item in place and returns its result code. Other failures leave it
 * through `refuse`.
 */
const works: Record<number, (player: Player, item: Item) => number> = {
  [EquipWork.strengthen]: strengthen,
  [EquipWork.breakThrough]: breakThrough,
  [EquipWork.reset]: reset,
};

function work(player: Player, { optype, itemonlyid, cardonlyid }: pbQuerySuperWeapon) {
  const item = pieceOf(player, itemonlyid);
  const thecode = (works[optype] ?? refuse(CANNOT))(player, item);
  // Read after the handler has run, so the answer carries the new level and template.
  const { intenlev: itemintenlev = 0, dwBaseID: itemnewbaseid } = item;
  return { optype, itemonlyid, cardid: cardonlyid, thecode, itemintenlev, itemnewbaseid };
}

export const feature: Feature = {
  // Joins the ids to goods of the form `300301_1|300302_1`, one of each.
  newTester: (player) => give(player, FIRST_PIECES.map((id) => `${id}_1`).join('|')),

  grown(player, { cardonlyid }) {
    const pieces = wornBy(player, cardonlyid);
    if (!pieces.length) return {};
    return { worn: pieces.flatMap((item) => pieceWithRows(item, player.world.now)) };
  },

  losesHero(player, id) {
    // `takeOff` assigns a new list, so this loop keeps running over the old one and skips no
    // piece.
    for (const piece of equipment(player).worn) if (piece.hero === id) takeOff(player, piece);
  },

  requests: {
    '3.6': answeredBy('3.19', 'nErrorCode', (player, { i64WearId, cardonlyid }) => {
      const { part, replaced } = putOn(player, i64WearId, cardonlyid);
      return { btPos: part, i64WearId, i64TakeOffId: replaced };
    }),

    '3.7': answeredBy('3.16', 'thecode', (player, { itemid, cardonlyid }) => {
      const { worn } = equipment(player);
      // The hero must match too: a piece worn by someone else counts as missing.
      const piece = worn.find(({ hero, item }) => hero === cardonlyid && item.i64ItemID === itemid);
      takeOff(player, piece ?? refuse(NO_SUCH_PIECE));
      return { itemid, cardonlyid };
    }),

    /** Puts on several pieces at once. */
    '3.17': answeredBy('3.18', 'nErrorCode', (player, { i64EquipId, cardonlyid }) => {
      // The pieces go on in the order given, and a refusal ends the loop. If two share a slot, the
      // second sends the first back to the bag.
      for (const id of i64EquipId) putOn(player, id, cardonlyid);
      return {};
    }),

    '3.179': answeredBy(
      '3.180',
      (thecode, { optype, itemonlyid }) => ({ thecode, optype, itemonlyid }),
      work,
    ),
  },

  queries: {
    [QueryType.QT_ONEKEY_INTEN]: answeredBy(
      '3.201',
      (thecode, { parm1: cardoid }) => ({ thecode, cardoid }),
      (player, { parm1 }) => {
        if (!heroOf(player, parm1)) refuse(NOBODY);
        return strengthenAll(player, parm1);
      },
    ),
  },
};
