/** Fates that no hero wears. */

import { GlobalID } from '#enmu/GlobalID';
import { FATE_ROOM } from '#logic/entity/fates';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stItemForFate } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';

/** Item type of fates. */
export const FATE = 13;

/**
 * lastId goes up with each fate added and isn't lowered when one leaves the bag, so new fates
 * don't reuse the onlyId of old ones.
 */
export const fates = ofPlayer(
  'fates',
  { bag: [] as stItemForFate[], lastId: 0 },
  (player, { bag }) => player.send('3.68', { infos: bag }),
);

/** Adds new fates and returns the last one. */
export function addFates(
  player: Player,
  baseId: number,
  count = 1,
  grown: { level: number; expVal: number } = { level: 1, expVal: 0 },
): stItemForFate {
  const state = fates(player);
  for (let i = 0; i < count; i++) {
    state.bag.push({ baseId, ...grown, onlyId: ++state.lastId, cellIndex: 0 });
  }
  // New fates go to the end of the bag, so count must be at least 1 for this to be one of them.
  return state.bag.at(-1)!;
}

/**
 * Can be negative, because addFates doesn't check the room.
 */
export const roomForFates = (player: Player) =>
  GlobalID.getVal(FATE_ROOM) - fates(player).bag.length;

export const feature: Feature = {
  keeps: { includes: (item) => CmnTable.GetItemLB(item)?.type === FATE, add: addFates },
};
