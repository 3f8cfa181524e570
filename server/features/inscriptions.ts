/**
 * Inscriptions: players arrange them on pages, which heroes wear, and upgrade or dismantle them.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import {
  CELLS,
  FIRST_EXTRA,
  inscriptionOf,
  keysForCell,
  kindOfCell,
  type Page,
} from '#logic/entity/inscriptions';
import { GetLB } from '#logic/tables/CmnTable';
import { pairsOf, summed } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, type Player, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import { heroOf } from '../player/heroes';
import { isOpen, opensAt } from '../player/role';
import { addInscriptions, inscriptions, type PageState } from './inscriptionBag';

/** Result codes, which the client receives under "3.222". */
const NOT_OPEN = 1;
const NO_NAME = 2;
const WRONG_PAGE = 3;
const WRONG_LENGTH = 4;
const BANNED = 5;
const NAME_TAKEN = 6;
const SAME_NAME = 7;
/**
 * Successes have codes of their own too, so a handler returns one of these instead of 0.
 */
const RENAMED = 8;
const NOTHING_ON_IT = 9;
const NO_SUCH_INSCRIPTION = 10;
const WRONG_CELL = 11;
const TAKEN_OFF = 12;
const PLACED = 13;
const ALREADY_ON_IT = 15;
const LACKS_ITEMS = 16;
const TOO_EXPENSIVE = 17;
const IS_HIGHEST = 18;
const RAISED = 19;
const TOO_MANY = 20;
const RESOLVED = 21;
const NOTHING_TO_RESOLVE = 22;
const NO_SUCH_HERO = 23;
const WEARS_IT = 24;
const WORN = 25;
const CELL_LOCKED = 26;
const UNLOCKED = 27;
const CANNOT_UNLOCK = 28;

const MAX_NAME_LENGTH = 6;

/** Given at the level that unlocks inscriptions. */
const FIRST_GIFT = '511001_1|512001_1|513001_1';

/**
 * Page numbers start at 1. Number 0 or one beyond the last page finds nothing and is refused.
 */
function pageOf(player: Player, number: number): PageState {
  return inscriptions(player).pages[number - 1] ?? refuse(WRONG_PAGE);
}
function ownOne(player: Player, id: number) {
  const one = inscriptions(player).owned.find(({ onlyId }) => onlyId === id);
  return one ?? refuse(NO_SUCH_INSCRIPTION);
}

function rename(player: Player, number: number, name: string): number {
  const page = pageOf(player, number);
  if (!name) refuse(NO_NAME);
  // Spreading counts whole code points, so a character stored as two UTF-16 units counts once.
  if ([...name].length > MAX_NAME_LENGTH) refuse(WRONG_LENGTH);
  if (StrUtils.StrBanned(name)) refuse(BANNED);
  // The page itself is among those searched next, so without this check its own name would be
  // reported as taken.
  if (page.name === name) refuse(SAME_NAME);
  if (inscriptions(player).pages.some((other) => other.name === name)) refuse(NAME_TAKEN);
  page.name = name;
  return RENAMED;
}

/**
 * Puts an inscription into a cell, replacing the one there. Placing the same one again removes it.
 */
function place(player: Player, number: number, position: number, id: number): number {
  const page = pageOf(player, number);
  const row = inscriptionOf(ownOne(player, id).baseId);
  // The range is tested in the positive and then negated, so a position that is not a number fails
  // as well. The inscription's type must match the kind of the cell.
  if (!(position >= 0 && position < CELLS) || row?.type !== kindOfCell(position))
    refuse(WRONG_CELL);
  // Removal comes before the checks below, because an inscription that is already in this cell
  // would otherwise be refused as a duplicate.
  if (page.cells[position] === id) {
    page.cells[position] = 0;
    return TAKEN_OFF;
  }
  if (position >= FIRST_EXTRA && !page.open.includes(position)) refuse(CELL_LOCKED);
  // An inscription can be on a page only once, but the same one may be on several pages.
  if (page.cells.includes(id)) refuse(ALREADY_ON_IT);
  page.cells[position] = id;
  return PLACED;
}

/**
 * Turns an inscription into the one named by `gid2` of its row, for items and coins.
 */
function upgrade(player: Player, id: number): number {
  const inscription = ownOne(player, id);
  const row = inscriptionOf(inscription.baseId)!;
  // The next row is looked up before anything is paid, so the highest inscriptions cost nothing to
  // try.
  const next = GetLB('mingwen_cp').find(row.gid2) ?? refuse(IS_HIGHEST);
  take(player, row.costItem, LACKS_ITEMS);
  take(player, row.costCoin, TOO_EXPENSIVE);
  // Only `baseId` changes. The object id stays, so pages that hold the inscription show the better
  // one without an update.
  inscription.baseId = next.gid;
  did(player, Deed.GROWTH);
  return RAISED;
}

/** Inscriptions on pages can't be dismantled. */
function dismantle(player: Player, ids: readonly number[]): number {
  const state = inscriptions(player);
  // Repeated ids are merged first. Otherwise one inscription would be paid out twice and would
  // count twice towards the limit.
  const chosen = [...new Set(ids)].map((id) => ownOne(player, id));
  if (!chosen.length) refuse(NOTHING_TO_RESOLVE);
  if (chosen.length > GlobalID.getVal(GameValue.inscriptionsToResolve)) refuse(TOO_MANY);
  // Cells of all pages are searched, including pages that no hero wears. Empty cells add 0, which
  // is no inscription's id.
  const placed = state.pages.flatMap(({ cells }) => cells);
  if (chosen.some(({ onlyId }) => placed.includes(onlyId))) refuse(NO_SUCH_INSCRIPTION);
  state.owned = state.owned.filter((one) => !chosen.includes(one));
  // Yields of all chosen inscriptions are added up, so each kind of item is handed over once.
  handOver(player, summed(chosen.flatMap(({ baseId }) => pairsOf(inscriptionOf(baseId)!.resolve))));
  return RESOLVED;
}

/**
 * Opens an extra cell on one page for a key. The same cell on other pages stays locked.
 */
function unlock(player: Player, number: number, position: number): number {
  const { open } = pageOf(player, number);
  // Cells below `FIRST_EXTRA` need no unlocking, so asking for one is refused like a cell that is
  // already open.
  if (position < FIRST_EXTRA || position >= CELLS || open.includes(position)) refuse(CANNOT_UNLOCK);
  if (!isOpen(player, FunctionID.FID_MingWenCell)) refuse(NOT_OPEN);
  // The key is taken before the cell is added, so a player without one gets no cell.
  take(player, [keysForCell()], LACKS_ITEMS);
  open.push(position);
  return UNLOCKED;
}

/** Ids in `mingwen_cp` of the inscriptions on a page, by cell. */
function shownPage(player: Player, { cells }: PageState): Page {
  const { owned } = inscriptions(player);
  // Empty cells, and ids that are no longer owned, become 0. The result keeps one entry per cell.
  return cells.map((id) => owned.find(({ onlyId }) => onlyId === id)?.baseId ?? 0);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_MingWen,
  newTester(player) {
    for (const kind of [1, 2, 3, 5]) {
      // Kind 5 gets three inscriptions and the others five each, 18 in all.
      for (let at = 0; at < (kind === 5 ? 3 : 5); at++) {
        // The last term varies the final digit from 1 to 4. Kind 1 at 0 gives 511002, and kind 5
        // at 2 gives 515024.
        addInscriptions(player, 510000 + kind * 1000 + at * 10 + 1 + ((kind + at) % 4), 1);
      }
    }
    give(player, '514001_1|514011_1|511001_6|480033_600');
  },
  levelUp(player) {
    // Equality keeps later levels from bringing the gift again.
    if (role(player).level === opensAt(FunctionID.FID_MingWen)) give(player, FIRST_GIFT);
  },

  grown(player, { mingwen = 0 }) {
    // A hero without a page has 0 here, which leads to index -1 and thus to no page and no bonus.
    const page = inscriptions(player).pages[mingwen - 1];
    return page ? { page: shownPage(player, page) } : {};
  },
  // Copies of the pages are sent with ids from the table, since object ids mean nothing outside
  // the player's own bag.
  shows: (player) => ({
    mingwenPages: inscriptions(player).pages.map((page) => ({
      baseid: [...shownPage(player, page)],
    })),
  }),

  requests: {
    '3.214': (player, { pageVal, szName }) => rename(player, pageVal, szName),
    '3.215': (player, { pageVal, pos, onlyId }) => place(player, pageVal, pos, onlyId),
    '3.216': (player, { onlyId }) => upgrade(player, onlyId),
    '3.217': (player, { onlyIds }) => dismantle(player, onlyIds),
    '3.218': (player, { pageVal, cardOnlyId }) => {
      // The result isn't needed; the call refuses numbers without a page before they are stored on
      // the hero.
      pageOf(player, pageVal);
      const hero = heroOf(player, cardOnlyId) ?? refuse(NO_SUCH_HERO);
      if (hero.mingwen === pageVal) refuse(WEARS_IT);
      // Only the number is stored on the hero, so several heroes can wear one page and later
      // changes to it reach them all.
      hero.mingwen = pageVal;
      return WORN;
    },
    '3.221': (player, { pageVal }) => {
      const page = pageOf(player, pageVal);
      if (!page.cells.some(Boolean)) refuse(NOTHING_ON_IT);
      // Only the contents are cleared. Cells that were unlocked stay open, and the inscriptions
      // remain owned and can be dismantled once no other page holds them.
      page.cells = Array<number>(CELLS).fill(0);
      return TAKEN_OFF;
    },
    '3.223': (player, { page, pos }) => unlock(player, page, pos),
  },
};
