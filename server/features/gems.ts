/** Gems: they are set into equipment, composed into better ones, refined and dismantled. */

import { canFeed, composeAll, costOf, gemRowOf, pickGems, refineCost } from '#logic/entity/gems';
import { refundOfGems } from '#logic/entity/sale';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import { bag, type Item } from '../player/bag';
import { pieceOf } from '../player/equipment';
import { addGems, dropGems, type Gem, gemBag, isGem, removeGems } from './gemBag';

/** Types of "3.91". */
const PREVIEW = 1;
const ALL = 2;

/** Result codes, reported under "3.89". */
const DONE = 0;
const NO_SUCH_GEM = 1;
const TOO_FEW_GEMS = 2;
const IS_HIGHEST = 8;
const LACKS_ITEMS = 9;
const TOO_EXPENSIVE = 10;
const NO_SUCH_PIECE = 11;
const TAKES_NO_GEMS = 12;
const DOES_NOT_FIT = 13;
const HOLDS_NONE = 15;
const NOTHING_TO_COMPOSE = 16;
const COMPOSED = 19;

/** Error codes of refining. */
const Missing = { piece: 2, gem: 3 };
const CANNOT_BE_REFINED = 5;
const IS_FULLY_REFINED = 6;
const LACKS_SHARDS = 11;

/** Migrates saves from before the gem bag existed, when gems were stacked in the common bag. */
function moveIntoGemBag(player: Player) {
  // Players without gems in the common bag are left alone, so running this at each login is
  // harmless once the move is done.
  const owned = bag(player);
  const heaps = owned.items.filter(({ dwBaseID }) => isGem(dwBaseID));
  if (!heaps.length) return;
  for (const { dwBaseID, dwCount } of heaps) addGems(player, dwBaseID, dwCount);
  // Dropping the moved stacks from the common bag keeps the next login from adding the same gems
  // again.
  owned.items = owned.items.filter((item) => !heaps.includes(item));
}

// ---- gems in equipment --------------------------------------------------------------------------

function gemIn({ gems = [] }: Item): Gem | undefined {
  // Entries with a gemitemid of 0 count as empty, so a piece may carry a gems list and still hold
  // no gem.
  return gems.find(({ gemitemid }) => gemitemid > 0);
}

/** Equipment stores its gem in two fields. */
function put(piece: Item, gem: Gem | undefined) {
  // The default stands before the spread, so a gem that already has an ExpandLev keeps it. The
  // piece gets a copy, which means that later changes to the passed object don't reach the piece
  // until it is put again.
  piece.gems = gem ? [{ ExpandLev: 0, ...gem }] : [];
  piece.gemstoneID = gem?.gemitemid ?? 0;
}

/**
 * Searches the bag alone. A gem that sits in equipment isn't found here and has to be reached
 * through its piece, as change does.
 */
function ownGem(player: Player, id: OnlyId, missing = NO_SUCH_GEM): Gem {
  return gemBag(player).gems.find(({ gemonlyid }) => gemonlyid === id) ?? refuse(missing);
}

/** Moves the gem of a piece back to the gem bag. */
export function takeOutGem(player: Player, piece: Item) {
  // A piece without a gem is accepted: nothing goes to the bag, and both fields are merely
  // cleared. The refinement level travels back with the gem.
  const gem = gemIn(piece);
  if (gem) gemBag(player).gems.push(gem);
  put(piece, undefined);
}

/**
 * Both checks come before the first change, so a refused gem stays in the bag and the piece keeps
 * its old one. Replacing a gem is one step for the player, since the old gem returns to the bag by
 * itself.
 */
function setInto(player: Player, piece: Item, gem: Gem) {
  const row = GetLB('zhuangbei_cp').find(piece.dwBaseID);
  if (!row?.inlayGem) refuse(TAKES_NO_GEMS);
  if (!gemRowOf(gem.gemitemid)?.pos?.includes(row.index)) refuse(DOES_NOT_FIT);
  // The new gem leaves the bag before it enters the piece, otherwise it would exist in both
  // places.
  dropGems(player, [gem]);
  takeOutGem(player, piece);
  put(piece, gem);
}

/** Changes a gem in the bag or in a piece of equipment. */
function change(
  player: Player,
  [gemId, pieceId]: readonly [gem: OnlyId, piece: OnlyId],
  by: (gem: Gem) => void,
  missing = { piece: NO_SUCH_PIECE, gem: NO_SUCH_GEM },
) {
  // Without a piece ID the gem lies in the bag, where the callback changes it in place and nothing
  // has to be written back.
  if (!pieceId) {
    by(ownGem(player, gemId, missing.gem));
    return;
  }
  const piece = pieceOf(player, pieceId, missing.piece);
  const gem = gemIn(piece) ?? refuse(missing.gem);
  by(gem);
  // Writing the gem back keeps gemstoneID in step with gemitemid, which composing changes.
  put(piece, gem);
}

// ---- composing ----------------------------------------------------------------------------------

function composeInto(player: Player, gem: Gem) {
  const row = gemRowOf(gem.gemitemid)!;
  if (!row.canUp) refuse(IS_HIGHEST);
  // The gem being raised must not serve as its own material. Gems in equipment aren't offered
  // either, because only the bag is searched.
  const fitting = gemBag(player).gems.filter((one) => one !== gem && canFeed(one, row));
  const offered = fitting.map((one) => ({ one, gemTpl: gemRowOf(one.gemitemid) }));
  // pickGems takes the chosen materials out of this copy. The full list stays in offered, so that
  // the difference between the two tells which gems were used.
  const left = [...offered];
  if (!pickGems([], left, row.needCount)) refuse(TOO_FEW_GEMS);
  take(player, costOf(row.upItemCost), LACKS_ITEMS);
  take(player, costOf(row.upSrcCost), TOO_EXPENSIVE);
  const used = offered.filter((material) => !left.includes(material));
  dropGems(
    player,
    used.map(({ one }) => one),
  );
  // The gem itself is changed instead of being replaced, so it keeps its gemonlyid, its refinement
  // level and its place in the bag or piece.
  gem.gemitemid = row.upId;
  gem.lev = row.lev + 1;
  did(player, Deed.GROWTH);
}

/**
 * Shows the result of composing everything without touching the bag. Changes are signed by item:
 * with -9 for one gem and +3 for another, costs lists 9 of the first and newget lists 3 of the
 * second.
 */
function preview(player: Player) {
  const changes = [...composeAll(gemBag(player).gems)];
  const list = (sign: number) =>
    changes
      .filter(([, change]) => change * sign > 0)
      .map(([itemid, change]) => ({ itemid, itemcount: change * sign }));
  player.send('3.203', { costs: list(-1), newget: list(1) });
}

function raiseAll(player: Player) {
  const changes = composeAll(gemBag(player).gems);
  if (!changes.size) refuse(NOTHING_TO_COMPOSE);
  // The changes are net amounts, so gems that would be made and consumed again on the way don't
  // pass through the bag.
  for (const [id, change] of changes) {
    if (change > 0) {
      addGems(player, id, change);
      // One deed is counted for each gem gained, not one for the whole request.
      did(player, Deed.GROWTH, change);
    } else removeGems(player, id, -change);
  }
}

export const feature: Feature = {
  newTester(player) {
    const levels = [12, 8, 5, 4, 2];
    // Gives two kinds of gems in equal numbers, from 12 each of 350001 and 350101 down to 2 each
    // of 350005 and 350105.
    for (const [at, count] of levels.entries()) {
      give(player, `${350001 + at}_${count}|${350101 + at}_${count}`);
    }
    give(player, '206087_60');
  },
  login: moveIntoGemBag,

  requests: {
    '3.91': (player, { gemonlyid, itemOnlyId, querytype }) => {
      if (querytype === PREVIEW) {
        preview(player);
        return undefined;
      }
      // Any other type falls through to composing the one gem that the IDs name.
      if (querytype === ALL) raiseAll(player);
      else change(player, [gemonlyid, itemOnlyId], (gem) => composeInto(player, gem));
      return COMPOSED;
    },

    '3.92': answeredBy('3.94', 'thecode', (player, { gemonlyid, equiponlyid }) => {
      const refine = (gem: Gem) => {
        const row = gemRowOf(gem.gemitemid) ?? refuse(Missing.gem);
        const level = gem.ExpandLev ?? 0;
        // An empty cost list means that there is no further level. It has to be told apart from a
        // free one before anything is taken.
        const cost = refineCost(row, level);
        if (!row.canMark) refuse(CANNOT_BE_REFINED);
        if (!cost.length) refuse(IS_FULLY_REFINED);
        take(player, cost, LACKS_SHARDS);
        gem.ExpandLev = level + 1;
        did(player, Deed.GROWTH);
      };
      change(player, [gemonlyid, equiponlyid], refine, Missing);
      return { thecode: DONE };
    }),

    '3.93': (player, { stoneIds }) => {
      // Repeated IDs are merged, so a gem sent twice is refunded once. An ID that isn't in the bag
      // refuses the whole request before any gem is dropped.
      const gems = [...new Set(stoneIds)].map((id) => ownGem(player, id));
      if (!gems.length) refuse(NO_SUCH_GEM);
      dropGems(player, gems);
      handOver(player, refundOfGems(gems));
      return DONE;
    },

    '3.95': (player, { stoneonlyid, itemOnlyId }) => {
      // The piece is looked up first, so its error wins if both IDs are wrong.
      setInto(player, pieceOf(player, itemOnlyId, NO_SUCH_PIECE), ownGem(player, stoneonlyid));
      return DONE;
    },

    '3.96': (player, { itemOnlyId }) => {
      const piece = pieceOf(player, itemOnlyId);
      // takeOutGem accepts empty pieces silently, so the player is told here.
      if (!gemIn(piece)) refuse(HOLDS_NONE);
      takeOutGem(player, piece);
      return DONE;
    },
  },
};
