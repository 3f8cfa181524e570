/** Gifts for seven days, shown as lanterns. The selected lantern's gift is shown below. */

import { handler } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { type Views, view } from '#views';
import type { DayGift } from '../runtime/activity/HefuSignBox';
import { onPick } from '../runtime/onPick';
import { dayLantern } from './dayLantern';
import { LoginDays } from './LoginDays';

/**
 * Draws the days from `LoginDays` as a row of lanterns and fills the box below with the chosen
 * one. Both a redraw and a tap end in `choose`, which indexes the sorted `days`; a redraw moves
 * the selection back to the next unclaimed day.
 */
export class ManagerDayRecharge extends LoginDays<Views['fulileijidenglu2']> {
  static override readonly page = { group: Group.AD_Recharge, kind: Kind.hd_DailyLogin };

  private days: DayGift[] = [];

  constructor() {
    super(view('fulileijidenglu2'));
  }

  override InitLay() {
    super.InitLay();
    onPick(this.uiView!.listDays, handler(this, this.choose));
  }

  protected drawDays(days: DayGift[]) {
    // Select the next day that isn't claimed, or the last one if all are.
    const next = days.find(({ state }) => state !== 'done') ?? days.at(-1);
    // Sorts a copy, leaving the caller's array as it was. The index is looked up afterwards
    // because sorting can move the day; an empty list gives -1, which selects nothing.
    this.days = [...days].sort((one, other) => one.order - other.order);
    this.choose(this.days.indexOf(next!));
  }
  private choose(index: number) {
    const { listDays, boxGift } = this.uiView!;
    listDays.array = this.days.map(({ day, state }, place) =>
      dayLantern({
        day,
        isLit: state !== 'locked',
        isChosen: place === index,
        isReady: state === 'ready',
        isDone: state === 'done',
      }),
    );
    const gift = this.days[index];
    // `LoginDays` leaves the title empty, so the day's text takes its place.
    boxGift.dataSource = gift && { ...gift, title: gift.day };
  }
}
