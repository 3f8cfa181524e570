/**
 * Progress bar with an activity's gifts above it. Tapping a gift claims it, or shows what it is if
 * it isn't ready:
 *
 *   view.boxGifts.dataSource = { activity: 5202 };
 *
 * If the event has a message of its own with the player's points, pass them, too.
 */

import { Box, handler, type List } from '#engine';
import { activities, type RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { onPick } from '../runtime/onPick';
import { shareOf } from '../runtime/runtime/ChestBar';
import { claim } from './packGifts';
import { reachedBy } from './taskStates';

/** Width of a cell. */
const GIFT = 76;

export class GiftBar extends Box {
  private gifts: readonly RewardState[] = [];

  created() {
    onPick(this.getChildByName<List>('gifts')!, handler(this, this.take));
  }

  protected override showData(data: { activity: number; points?: number } | null) {
    if (!data) return;
    const { activity, points } = data;
    const gifts = activities.rewards(activity);
    // By ascending goal.
    this.gifts = (points === undefined ? gifts : reachedBy(gifts, points)).sort(
      (one, other) => one.tpl.param1 - other.tpl.param1,
    );
    const count = this.gifts[0]?.count ?? 0;
    const needs = this.gifts.map(({ tpl }) => tpl.param1);
    this.fillChildren({ count, bar: shareOf(count, needs) });
    this.drawGifts();
  }
  private drawGifts() {
    const bar = this.getChildByName('bar')!;
    const list = this.getChildByName<List>('gifts')!;
    // Each gift is at the end of its section of the bar.
    const step = bar.width / Math.max(1, this.gifts.length);
    list.spaceX = step - GIFT;
    list.x = bar.x + step - GIFT / 2 - MAX_OVERHANG;
    list.array = this.gifts.map(({ tpl, canGet, hasGet }) => ({
      icon: { dataSource: thingsOf(tpl.rwd0)[0], mouseEnabled: !canGet, gray: hasGet },
      getTip: { visible: canGet },
      had: { visible: hasGet },
      num: `${tpl.param1}`,
    }));
  }
  private take(at: number) {
    const { tpl, canGet } = this.gifts[at]!;
    if (canGet) claim(tpl, tpl.limitCnt);
  }
}

/** How far the last gift may extend beyond the bar, in pixels. */
const MAX_OVERHANG = 20;
