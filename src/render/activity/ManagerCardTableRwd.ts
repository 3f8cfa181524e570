/** Window with an activity's goals and the player's progress. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import type { RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';
import { claim } from './packGifts';

/**
 * Turns the rows and count passed to `OpenLay` into gifts with a progress display. The values
 * travel as one `Goals` object through `open` or `update`, and `shown` reads them back from
 * `m_Data`, so a new count appears only after another `OpenLay`.
 */
interface Goals {
  rows: readonly RewardState[];
  count: number;
  title: string;
  note: string;
}

export class ManagerCardTableRwd extends GiftWindow<Goals> {
  protected override takes(): Takes {
    return { ...super.takes(), '28.29': this.dayEnds };
  }

  /**
   * Goals are the `param1` of the rows. `refresh` updates the window only if it is already open.
   */
  OpenLay(rows: readonly RewardState[], count: number, title: string, note = '', refresh = false) {
    const goals = { rows, count, title, note };
    if (refresh) this.update(goals);
    else this.open(goals);
  }

  protected shown() {
    const { rows, count, title, note } = this.m_Data!;
    // The state comes from the row's flags, not from comparing `count` with `param1`: with 7 of
    // 10, `have` is 7 and `need` 10, but `canGet` alone decides between 'ready' and 'locked'.
    const gifts = rows.map(({ tpl, canGet, hasGet }): Gift => {
      const open = canGet ? 'ready' : 'locked';
      return {
        title: tpl.desc || `${tpl.param1}`,
        have: count,
        need: tpl.param1,
        items: thingsOf(tpl.rwd0),
        state: hasGet ? 'done' : open,
        act: handler(null, claim, [tpl, 0]),
      };
    });
    return { title, note, gifts };
  }
}
