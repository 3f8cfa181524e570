/** The player's inscriptions and the pages on which they are arranged. */

import { CELLS } from '#logic/entity/inscriptions';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import { changesIn } from '../singles';

/**
 * A page refers to inscriptions by object id, so an upgrade of one shows on all pages that hold
 * it.
 */
export interface PageState {
  name: string;
  /** The object id in each cell, 0 for none. */
  cells: number[];
  /** Extra cells that are unlocked. */
  open: number[];
}

const PAGES = 5;

export const inscriptions = ofPlayer(
  'inscriptions',
  {
    owned: [] as { onlyId: number; baseId: number }[],
    lastId: 0,
    pages: Array.from(
      { length: PAGES },
      (_, at): PageState => ({ name: `铭文页${at + 1}`, cells: Array(CELLS).fill(0), open: [] }),
    ),
  },
  (player, { owned, pages }, before) => {
    const told = pages.map(pageInfo);
    // Without an earlier state there is nothing to compare, so everything is sent.
    const changes = before && changesIn(owned, before.owned, ({ onlyId }) => onlyId);
    // Removals also need the full list, because the single messages below only carry inscriptions
    // that exist.
    if (!changes || changes.gone.length) {
      player.send('3.213', { packageData: owned, pageData: told });
      return;
    }
    for (const info of changes.changed) player.send('3.219', { info });
    const earlier = before.pages.map(pageInfo);
    // Pages are compared in the form the client sees, so only those that look different are sent.
    for (const info of changesIn(told, earlier, ({ index }) => index).changed) {
      player.send('3.220', { info });
    }
  },
);

/**
 * Clients count pages from 1, while cells are numbered from 0 in `itemid`.
 */
function pageInfo({ name, cells, open }: PageState, index: number) {
  return {
    index: index + 1,
    szName: name,
    onlyIds: cells.map((itemcount, itemid) => ({ itemid, itemcount })),
    unlockcells: open.map((itemcount) => ({ itemid: 0, itemcount })),
  };
}

export function addInscriptions(player: Player, item: number, count: number) {
  const state = inscriptions(player);
  const baseId = GetLB('wuping_cp_utf8').getDetail(item)!.graphID;
  // The id is raised before use, so the first one is 1 and 0 stays free to mean an empty cell. Ids
  // of dismantled inscriptions are not used again.
  for (let i = 0; i < count; i++) state.owned.push({ onlyId: ++state.lastId, baseId });
}

/**
 * Items whose row has a `graphID` are kept here, and that value becomes the inscription's
 * `baseId`.
 */
export const feature: Feature = {
  keeps: { includes: (item) => !!CmnTable.GetItemLB(item)?.graphID, add: addInscriptions },
};
