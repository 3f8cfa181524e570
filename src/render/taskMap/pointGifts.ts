/** Gifts for achievement points, along a progress line. */

import { achievementBook } from '#logic/entity/achievementBook';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';

/**
 * Turns each gift row into a record with its state and its piece of the progress line, worked out
 * from the current points on every call.
 */
export interface PointGift {
  need: number;
  item: EntityItem;
  state: 'wait' | 'ready' | 'done';
  /** Filled share of the line from the previous gift. */
  share: number;
}

export function pointGifts(): PointGift[] {
  const { points, gifts } = achievementBook;
  const rows = CmnTable.GetLBList('chengjiujiangli_cp');
  return rows.map(({ index: need, rwd }, at) => {
    // The line starts at the previous threshold, or at 0 for the first gift. With thresholds 100
    // and 250, 160 points fill the second piece to 60/150 = 0.4.
    const before = rows[at - 1]?.index ?? 0;
    const isReached = points >= need ? 'ready' : 'wait';
    return {
      need,
      item: thingsOf(rwd)[0],
      state: gifts.includes(need) ? 'done' : isReached,
      share: Math.max(0, Math.min(1, (points - before) / (need - before))),
    };
  });
}
