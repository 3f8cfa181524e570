/** The player's cubes. Those that no hero wears have a bag to themselves. */

import { isCube } from '#logic/entity/cubes';
import type { pbSingleCube } from '#netData';
import { type Feature, ofPlayer } from '../feature';
import { changesIn } from '../singles';

/**
 * With no earlier state to compare, the whole bag is sent; later only cubes that changed or left
 * it, and nothing if neither happened.
 */
export const cubes = ofPlayer(
  'cubes',
  { bag: [] as pbSingleCube[], lastId: 0 },
  (player, { bag }, before) => {
    if (!before) {
      player.send('2.180', { cubes: bag });
      return;
    }
    const { changed, gone } = changesIn(bag, before.bag, ({ oid }) => oid);
    if (!changed.length && !gone.length) return;
    player.send('2.182', { cubes: changed, deloids: gone.map(({ oid }) => oid) });
  },
);

export const feature: Feature = {
  keeps: {
    includes: isCube,
    add(player, cubeidx, count) {
      const owned = cubes(player);
      // Counting up before use makes the first oid 1. Zero must stay unused, because a hero's
      // empty place is marked by oid 0.
      for (let i = 0; i < count; i++) {
        owned.bag.push({ oid: ++owned.lastId, cubeidx, lev: 0, orderlv: 1 });
      }
    },
  },
};
