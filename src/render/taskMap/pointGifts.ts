/** What achievement points bring: one gift after the other, along a cord that fills. */

import { achievementBook } from '#logic/entity/achievementBook';
import type { EntityItem } from '#logic/entity/EntityItem';
import { ItemTool } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';

export interface PointGift {
  need: number;
  item: EntityItem;
  state: 'wait' | 'ready' | 'done';
  /** How much of the cord from the gift before is filled. */
  share: number;
}

export function pointGifts(): PointGift[] {
  const { points, gifts } = achievementBook;
  const rows = CmnTable.GetLBList('chengjiujiangli_cp');
  return rows.map(({ index: need, rwd }, at) => {
    const before = rows[at - 1]?.index ?? 0;
    const isReached = points >= need ? 'ready' : 'wait';
    return {
      need,
      item: ItemTool.Parse2Itm(rwd)[0],
      state: gifts.includes(need) ? 'done' : isReached,
      share: Math.max(0, Math.min(1, (points - before) / (need - before))),
    };
  });
}
