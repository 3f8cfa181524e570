/** Fragments of heroes. They aren't stored in a bag, only their numbers are. */

import { GetLB } from '#logic/tables/CmnTable';
import { listed } from '#utils/pairs';
import { type Feature, ofPlayer, type Player } from '../feature';

export const fragments = ofPlayer(
  'fragments',
  { counts: {} as Record<number, number> },
  (player, { counts }, before) => {
    // Without an earlier state there is nothing to compare with, so the whole list is sent, unless
    // it is empty.
    if (!before) {
      const infos = listed(counts);
      if (infos.length) player.send('3.41', { infos });
      return;
    }
    // Uses the ids of both states, because a count that fell to 0 is only in the earlier one.
    // Losing all of 5 fragments sends a change of -5 and a final count of 0.
    for (const id of Object.keys({ ...before.counts, ...counts }).map(Number)) {
      const finalcount = counts[id] ?? 0;
      const changecount = finalcount - (before.counts[id] ?? 0);
      if (changecount) player.send('3.42', { pieceid: id, changecount, finalcount });
    }
  },
);

export function isFragment(id: number): boolean {
  return !!GetLB('suipian_cp').find(id);
}

/** A negative count removes fragments. */
function add(player: Player, id: number, count: number) {
  const { counts } = fragments(player);
  counts[id] = (counts[id] ?? 0) + count;
  // Zero counts are deleted, which keeps them out of the full list.
  if (!counts[id]) delete counts[id];
}

export const feature: Feature = {
  keeps: {
    includes: isFragment,
    add,
    count: (player, id) => fragments(player).counts[id] ?? 0,
    remove: (player, id, count) => add(player, id, -count),
  },
};
