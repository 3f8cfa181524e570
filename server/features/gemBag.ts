/** Gems have a bag to themselves, and don't stack. */

import { gemRowOf } from '#logic/entity/gems';
import type { pbGemBaseData } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';
import { changesIn } from '../singles';

/** Fields that are 0 are omitted. */
export type Gem = Omit<pbGemBaseData, 'ExpandLev'> & { ExpandLev?: number };

/**
 * Without an earlier state the whole bag is sent. Afterwards only differences go out, matched by
 * `gemonlyid`: one message for each changed gem, and a single one for all that are gone.
 */
export const gemBag = ofPlayer('gems', { gems: [] as Gem[] }, (player, { gems }, before) => {
  if (!before) {
    player.send('3.90', { infos: gems });
    return;
  }
  const { changed, gone } = changesIn(gems, before.gems, ({ gemonlyid }) => gemonlyid);
  for (const geminfo of changed) player.send('3.76', { geminfo });
  if (gone.length) player.send('3.126', { gems: gone.map(({ gemonlyid }) => gemonlyid) });
});

export const isGem = (id: number) => !!gemRowOf(id);

export function addGems(player: Player, id: number, count: number) {
  const { lev } = gemRowOf(id)!;
  // Each gem gets an entry and a new id of its own, as two of the same kind may differ later. A
  // count of 0 adds nothing.
  for (let i = 0; i < count; i++) {
    gemBag(player).gems.push({ gemitemid: id, gemonlyid: player.world.newId(), lev });
  }
}

/** Gems that can be consumed, which excludes refined ones. */
const plainOnes = (player: Player, id: number) =>
  gemBag(player).gems.filter(({ gemitemid, ExpandLev }) => gemitemid === id && !ExpandLev);

/** The player must have this many. */
export function removeGems(player: Player, id: number, count: number) {
  dropGems(player, plainOnes(player, id).slice(0, count));
}
export function dropGems(player: Player, gone: readonly Gem[]) {
  const owned = gemBag(player);
  const left = new Set(gone);
  // Compares objects, not ids, so callers must pass gems taken from this bag. A copy would match
  // nothing and remove nothing.
  owned.gems = owned.gems.filter((gem) => !left.has(gem));
}

export const feature: Feature = {
  keeps: {
    includes: isGem,
    add: addGems,
    // Has to use the same filter as `removeGems`. If refined gems were counted, a price could seem
    // affordable and then be taken only in part.
    count: (player, id) => plainOnes(player, id).length,
    remove: removeGems,
  },
};
