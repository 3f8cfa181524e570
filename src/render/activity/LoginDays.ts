/**
 * Gifts for logging in during an event: the first days are free, the same number again is unlocked
 * by a purchase. Subclasses draw the days.
 */

import { handler, type Node, type Tab, type View } from '#engine';
import type { Reward, RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import type { DayGift } from '../runtime/activity/HefuSignBox';
import { MgrActBase } from './MgrActBase';

/**
 * Splits an activity's rewards into free and paid days by `subID`, turns those of the selected tab
 * into `DayGift` records and hands them to the subclass's `drawDays`. Selecting a tab redraws
 * everything. The tab dots and the activity's own dot come from the same two checks, which also
 * depend on whether the paid tab has been looked at.
 */
const DAY = 200239;
const FREE_TAB = 0;
const PAID_TAB = 1;

interface DaysView extends View {
  tabType: Tab;
  /** Dots of the two tabs. */
  imgTip0: Node;
  imgTip1: Node;
}

export abstract class LoginDays<V extends DaysView> extends MgrActBase<V> {
  /** Paid days have a dot until the player has looked at them once. */
  private hasSeenPaid = false;

  /** Draws the days of the selected tab. */
  protected abstract drawDays(days: DayGift[]): void;

  override InitLay() {
    this.uiView!.tabType.selectHandler = handler(this, this.refresh);
  }
  override Opened() {
    this.uiView!.tabType.selectedIndex = FREE_TAB;
    super.Opened();
  }

  /**
   * Without an activity row this is 0, so every reward with a positive `subID` counts as paid.
   */
  private get freeDays(): number {
    return this.m_BaseACMainLB?.stayTime ?? 0;
  }
  private isPaid({ subID }: Reward): boolean {
    return subID > this.freeDays;
  }
  private canTake(paid: boolean): boolean {
    return this.rewards.some(({ tpl, canGet }) => canGet && this.isPaid(tpl) === paid);
  }
  private get offersMore(): boolean {
    return !this.hasSeenPaid && this.canTake(true) && PlatformInterface.getMe().canPay();
  }

  override DrawUI() {
    const { tabType, imgTip0, imgTip1 } = this.uiView!;
    const isPaid = tabType.selectedIndex === PAID_TAB;
    // Set before the dots are drawn below, so the paid tab's dot goes out in the same redraw that
    // first shows the tab.
    this.hasSeenPaid ||= isPaid;
    const days = this.rewards.filter(({ tpl }) => this.isPaid(tpl) === isPaid);
    this.drawDays(days.map(this.giftOf, this));
    tabType.items[PAID_TAB]!.visible = PlatformInterface.getMe().canPay();
    imgTip0.visible = this.canTake(false);
    imgTip1.visible = this.offersMore;
  }

  protected override RedDot() {
    this.showDot(this.canTake(false) || this.offersMore);
  }

  private giftOf({ tpl, canGet, hasGet }: RewardState): DayGift {
    const isPaid = this.isPaid(tpl);
    const open = isPaid ? 'sale' : 'ready';
    // Paid days count from 1 again: with 7 free days, `subID` 9 is paid and becomes day 2.
    const order = isPaid ? tpl.subID - this.freeDays : tpl.subID;
    return {
      order,
      day: LT(DAY, [order]),
      title: '',
      items: thingsOf(tpl.rwd0),
      state: hasGet ? 'done' : canGet ? open : 'locked',
      isWare: isPaid,
      ...(isPaid && canGet && { label: EconomySrv.priceOf(tpl.param2) }),
      act: isPaid
        ? handler(null, EconomySrv.rechargeGoods, [tpl.param2])
        : handler(this, this.claim, [tpl, 1]),
    };
  }
}
