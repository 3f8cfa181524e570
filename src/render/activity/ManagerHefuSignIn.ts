/**
 * Gifts for the days of an event: the first are free, as many again come with a purchase. Other events show theirs on the
 * same page:
 *
 *   export class MgrYuanDanDengLu extends ManagerHefuSignIn {
 *     static override readonly page = '11.172';
 *   }
 */

import { handler } from '#engine';
import type { Reward, RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { DayGift } from '../runtime/activity/HefuSignBox';
import { BindLSTip } from '../scrollHints';
import { MgrActBase } from './MgrActBase';

const DAY = 200239;
const FREE_TAB = 0;
const PAID_TAB = 1;

export class ManagerHefuSignIn extends MgrActBase<Views['hefuzi2']> {
  static override readonly page: string = '3.52';

  /** Days for money have a dot until he has looked at them once. */
  private hasSeenPaid = false;

  constructor() {
    super(view('hefuzi2'), false);
  }

  override InitLay() {
    const { tabType, listDays, imgArrow } = this.uiView!;
    BindLSTip(listDays, imgArrow);
    tabType.selectHandler = handler(this, this.refresh);
  }
  override Opened() {
    this.uiView!.tabType.selectedIndex = FREE_TAB;
    super.Opened();
  }

  private get freeDays(): number {
    return this.m_BaseACMainLB?.stayTime ?? 0;
  }
  private isPaid({ subID }: Reward): boolean {
    return subID > this.freeDays;
  }
  private canTake(paid: boolean): boolean {
    return this.rewards.some(({ tpl, canGet }) => canGet && this.isPaid(tpl) === paid);
  }

  override DrawUI() {
    const { tabType, listDays, imgTip0, imgTip1 } = this.uiView!;
    const isPaid = tabType.selectedIndex === PAID_TAB;
    this.hasSeenPaid ||= isPaid;
    listDays.array = this.rewards
      .filter(({ tpl }) => this.isPaid(tpl) === isPaid)
      .map(this.giftOf, this);
    imgTip0.visible = this.canTake(false);
    imgTip1.visible = this.offersMore;
  }
  private get offersMore(): boolean {
    return !this.hasSeenPaid && this.canTake(true);
  }
  protected override RedDot() {
    this.showDot(this.offersMore);
  }

  private giftOf({ tpl, canGet, hasGet }: RewardState): DayGift {
    const isPaid = this.isPaid(tpl);
    const open = isPaid ? 'sale' : 'ready';
    return {
      day: LT(DAY, [isPaid ? tpl.subID - this.freeDays : tpl.subID]),
      title: '',
      items: thingsOf(tpl.rwd0),
      state: hasGet ? 'done' : canGet ? open : 'locked',
      ...(isPaid && canGet && { label: EconomySrv.priceOf(tpl.param2) }),
      act: isPaid
        ? handler(null, EconomySrv.rechargeGoods, [tpl.param2])
        : handler(this, this.claim, [tpl, 1]),
    };
  }
}
