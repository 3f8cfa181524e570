/** Gifts for the medals of errands. Medals are counted, not spent. */

import type { Takes } from '#frame/Notice';
import { type Activity, activities } from '#logic/entity/activities';
import { GiftWindow } from '../windows/GiftWindow';
import { giftRow } from './allAct/giftRow';

/**
 * `MgrKaoShang` opens it with the activity of the gifts, which becomes `m_Data`. Rows are rebuilt
 * from `activities` each time `shown` runs, so a redraw on 28.22 picks up new states.
 */
export class MgrKaoShangshop extends GiftWindow<Activity> {
  protected override takes(): Takes {
    return { ...super.takes(), '28.22': this.redraw, '28.29': this.dayEnds };
  }

  protected shown() {
    const gifts = this.m_Data!;
    const rows = activities.rewards(gifts.mainID).map((one) => giftRow(gifts, one));
    return { title: gifts.name, gifts: rows };
  }
}
