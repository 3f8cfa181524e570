/** Chests: players choose the content of some, and others have random content. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { MAX_AT_ONCE } from '#logic/entity/chests';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbPublicQuery, stGetGiftByIndex } from '#netData';
import { listed, multiplied, type Pair, pairsOf, summed } from '#utils/pairs';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, showGot, take, unveil } from '../goods';
import { chance, oneOf } from '../luck';
import { bag } from '../player/bag';
import { CONTRACT, giveJoining, join } from '../player/contracts';
import { needRoom } from '../player/heroes';
import { isOpen } from '../player/role';
import { ChestCode, countChests } from './chestPoints';
import { DrawCode, draws } from './draws';

/** Type of items that "3.26" can use, like contracts. */
const CHEST = 40;

/** Error codes of choosing. */
const TOO_FEW_CHESTS = 2;
const NO_SUCH_CHOICE = 3;
const TOO_MANY = 5;
const NO_MORE_TODAY = 6;
const NO_MORE_OF_THIS = 7;
const MAX_CHOICES = 10;

/** Error codes of "3.26". */
const NOTHING_TO_USE = 1;
const CANNOT_BE_USED = 2;
const NO_ROOM_FOR_HEROES = 12;

/** One chest in this many has the best content. */
const BEST_ODDS = 8;

const FIRST_GOODS =
  '490002_3|490011_8|490012_2|400007_60|400009_25|400011_12|490003_20|490013_5|206101_3|430031_400|430037_45|206087_30|490006_6|421001_120|421012_55|421015_20';

/** Number of chests opened and items taken today, by item. */
const limits = ofPlayer(
  'chestsToday',
  { chests: {} as Record<number, number>, items: {} as Record<number, number> },
  (player, { chests, items }) => {
    player.send('3.186', { packs: listed(chests), infos: listed(items) });
  },
);

/** Counts towards a daily limit, and refuses once it is exceeded. */
function count(
  counts: Record<number, number>,
  id: number,
  added: number,
  max: number,
  code: number,
) {
  // A limit of 0 means unlimited, and nothing is recorded then. Reaching the limit is fine: with 3
  // counted and a limit of 5, adding 2 passes and adding 3 is refused.
  if (!max) return;
  counts[id] = (counts[id] ?? 0) + added;
  if (counts[id] > max) refuse(code);
}

/**
 * Each choice names a place in the chest's content list, counted from 0, and how many chests to
 * spend on it. If place 2 holds 5 pieces of an item, choosing it 3 times costs 3 chests and gives
 * 15 pieces. The item's daily limit grows by 3, not by 15.
 */
function choose(player: Player, { dwBaseID: id, items: choices }: stGetGiftByIndex) {
  const row = GetLB('zixuanbaoxiang_cp').find(id);
  const { items: texts, limit: chestLimit } = row ?? refuse(NO_SUCH_CHOICE);
  const contents = pairsOf(texts);
  if (choices.length > MAX_CHOICES) refuse(TOO_MANY);
  const opened = choices.reduce((sum, { itemcount }) => sum + itemcount, 0);
  // An empty list adds up to 0 and is refused. Checking each count as well keeps a negative one
  // from lowering the price that the others add up to.
  if (!opened || choices.some(({ itemcount }) => itemcount < 1)) refuse(NO_SUCH_CHOICE);
  take(player, [[id, opened]], TOO_FEW_CHESTS);
  const today = limits(player);
  count(today.chests, id, opened, chestLimit, NO_MORE_TODAY);
  const chosen = choices.map(({ itemid: place, itemcount }): Pair => {
    const [item, countEach] = contents[place] ?? refuse(NO_SUCH_CHOICE);
    const { limit } = CmnTable.GetItemLB(item)!;
    count(today.items, item, itemcount, limit, NO_MORE_OF_THIS);
    return [item, countEach * itemcount];
  });
  showGot(player, giveJoining(player, chosen));
  return { dwBaseID: id, items: choices };
}

/** Random content for a number of chests. */
function drawFrom({ rwdRare, rwdGRreat }: { rwdRare: string; rwdGRreat: string }, chests: number) {
  const [rare, best] = [rwdRare, rwdGRreat].map(pairsOf);
  // Each chest is drawn separately: a chance of 0.1 gives 0.8 and picks from the best content,
  // while 0.125 gives exactly 1 and picks from the rare one.
  const drawOne = () => oneOf(chance() * BEST_ODDS < 1 ? best : rare);
  return summed(Array.from({ length: chests }, drawOne));
}

/**
 * Undefined for items without a row, which the caller has to handle.
 */
const drawOf = (boxID: number) => GetLB('suijicontrol_cp').where({ boxID })[0];

type Use = (player: Player, id: number, count: number) => void;

/** Registers the effect of using an item. */
export function whenUsed(item: number, use: Use) {
  // A later registration for the same item replaces the earlier one.
  ownUses.set(item, use);
}
/**
 * Filled by other modules through whenUsed. As a constant it exists only once this module has been
 * evaluated, so registering earlier, as in an import cycle, would throw.
 */
const ownUses = new Map<number, Use>();

/** Effects by item type. */
const uses: Record<number, Use> = {
  // Effects don't take the used items from the bag; their callers do that first. Only this effect
  // adds chest points, not the draws with keys below.
  [CHEST](player, id, chests) {
    unveil(player, drawFrom(drawOf(id) ?? refuse(CANNOT_BE_USED), chests));
    countChests(player, id, chests);
  },
  [CONTRACT](player, id, count) {
    // Room is checked for the whole count before any hero joins.
    needRoom(player, count, NO_ROOM_FOR_HEROES);
    join(player, id, count);
    showGot(player, [[id, count]]);
  },
};

/** Some chests need a key. */
draws(['boxes'], (player, { counttype: count }, kind) => {
  if (count < 1 || count > kind.maxUse) refuse(DrawCode.TOO_MANY);
  // Chests and keys are taken in one call with one error code, so a missing key is reported like a
  // missing chest. Opening 3 chests costs three times the listed keys.
  take(player, [[kind.boxID, count], ...multiplied(kind.itemCost, count)], DrawCode.ITEMS);
  const goods = drawFrom(kind, count);
  give(player, goods);
  return { count, goods };
});

/** Uses items of a stack. */
function use(player: Player, heapId: OnlyId, count: number) {
  // Both requests that lead here pass the id of a stack, even where their field is called nItemID.
  // The kind of item is read from the stack found in the player's own bag.
  const heap = bag(player).items.find(({ i64ItemID }) => i64ItemID === heapId);
  const id = heap?.dwBaseID ?? refuse(NOTHING_TO_USE);
  // An effect registered for the item itself wins over the one for its type.
  const useAll = ownUses.get(id) ?? uses[CmnTable.GetItemLB(id)!.type] ?? refuse(CANNOT_BE_USED);
  take(player, [[id, count || refuse(NOTHING_TO_USE)]], NOTHING_TO_USE);
  useAll(player, id, count);
  return 0;
}

/** Opens chests that have a screen of their own. */
function openChests(player: Player, { parm1: item, parm2: count }: pbPublicQuery) {
  if (!isOpen(player, FunctionID.FID_BaoXiang)) refuse(ChestCode.closed);
  if (!GetLB('baoxiang_cp').where({ item }).length) refuse(ChestCode.noSuchChest);
  if (!Number.isSafeInteger(count) || count < 1) refuse(ChestCode.tooFew);
  if (count > MAX_AT_ONCE) refuse(ChestCode.tooMany);
  take(player, [[item, count]], ChestCode.tooFew);
  // Calls the chest effect directly, so neither the item's type nor an effect registered through
  // whenUsed matters here. The item still needs a row for its random content, or the effect
  // refuses.
  uses[CHEST]!(player, item, count);
  return 0;
}

export const feature: Feature = {
  newTester: (player) => give(player, FIRST_GOODS),

  // Replaces both counters inside the existing state object; void drops the value that
  // Object.assign returns.
  newDay: (player) => void Object.assign(limits(player), { chests: {}, items: {} }),

  requests: {
    '3.39': answeredBy('3.39', (code, { dwBaseID }) => ({ dwBaseID, code }), choose),

    '2.21': (player, { i64id }) => use(player, i64id, 1),
    '3.26': (player, { nItemID, nItemNum }) => use(player, nItemID, nItemNum),
  },

  queries: { [QueryType.QT_FUNBOX_OPEN]: openChests },
};
