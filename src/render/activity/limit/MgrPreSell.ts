/**
 * Pre-orders for the new hero's dinner. After it begins, everyone who has ordered can claim a gift
 * per day.
 */

import { handler } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import type { RewardState } from '#logic/entity/activities';
import { BEFORE_DINNER } from '#logic/entity/activityTerms';
import type { stHeroPreSellsync } from '#netData';
import { getBit } from '#utils/bits';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { takenLast } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { giftRow } from '../allAct/giftRow';
import { MgrActBase } from '../MgrActBase';

const OVER = 100289;
const ORDERS = 0;

export class MgrPreSell extends MgrActBase<Views['preSell']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.NewCard_PreSell };

  /**
   * Undefined until the first '28.94' message; until then no order or gift counts as taken on its
   * account.
   */
  private log: stHeroPreSellsync | undefined;

  constructor() {
    super(view('preSell'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.94': (log) => {
        this.log = log;
        this.refresh();
      },
    };
  }
  /** The server logs orders and gifts in a message of its own, too. */
  override get rewards(): RewardState[] {
    const { buylog = 0, getprize = 0 } = this.log ?? {};
    // Either source can mark a reward as taken, and a taken one is no longer claimable. Orders are
    // looked up in buylog and gifts in getprize, both counted from 0, so subID 3 asks for position
    // 2.
    return super.rewards.map((one) => {
      const log = isOrder(one) ? buylog : getprize;
      const hasGet = one.hasGet || getBit(log, one.tpl.subID - 1);
      return { ...one, hasGet, canGet: one.canGet && !hasGet };
    });
  }

  override InitLay() {
    const { tabAddLogin, listGift, imgArrow } = this.uiView!;
    tabAddLogin.selectHandler = handler(this, this.refresh);
    BindLSTip(listGift, imgArrow);
  }
  override Opened() {
    // The tab decides both the list and the end time, so it is reset before the base class goes on
    // opening.
    this.uiView!.tabAddLogin.selectedIndex = ORDERS;
    super.Opened();
  }

  private get isOrdering(): boolean {
    return this.uiView!.tabAddLogin.selectedIndex === ORDERS;
  }
  private get ordersEnd(): number {
    const { begintime } = this.m_AcInfo;
    // Takes begintime in seconds and gives milliseconds. A begintime of 0 gives 0, which lets
    // endsAt fall back to the activity's own end.
    return begintime && (begintime + BEFORE_DINNER * DAY) * 1000;
  }
  protected override get endsAt(): number {
    return (this.isOrdering && this.ordersEnd) || super.endsAt;
  }

  override DrawUI() {
    const { listGift, imgTip1 } = this.uiView!;
    const noOrder = serverNow() < this.ordersEnd ? '先预订' : '没有预订';
    const shown = this.rewards.filter((one) => isOrder(one) === this.isOrdering);
    listGift.array = takenLast(listGift, shown).map((gift): Gift => {
      const row = giftRow(this.m_BaseACMainLB!, gift);
      // An order gets the OVER text and a gift without a count the noOrder one. A gift with a
      // count gets false and keeps the label from giftRow, as does any row that isn't locked.
      const why = isOrder(gift) ? LT(OVER) : !gift.count && noOrder;
      return { ...row, need: 0, ...(row.state === 'locked' && why && { label: why }) };
    });
    // Looks through the rewards of both tabs, so the tip also shows among the orders while a gift
    // can be claimed.
    imgTip1.visible = this.rewards.some((one) => one.canGet && !isOrder(one));
  }
}

const isOrder = ({ tpl }: RewardState) => !!tpl.param2;
