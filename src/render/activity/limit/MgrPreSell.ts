/** The new hero can be ordered until he comes; then whoever has ordered something takes a gift a day. */

import { handler } from '#engine';
import type { RewardState } from '#logic/entity/activities';
import { BEFORE_HE_COMES } from '#logic/entity/activityTerms';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { BindLSTip } from '../../scrollHints';
import { giftRow } from '../allAct/giftRow';
import { MgrActBase } from '../MgrActBase';

const [OVER, ORDER_FIRST] = [100289, 280306];
const ORDERS = 0;

export class MgrPreSell extends MgrActBase<Views['preSell']> {
  static override readonly page = '34.70';

  constructor() {
    super(view('preSell'));
  }

  override InitLay() {
    const { tabAddLogin, listGift, imgArrow } = this.uiView!;
    tabAddLogin.selectHandler = handler(this, this.refresh);
    BindLSTip(listGift, imgArrow);
  }
  override Opened() {
    this.uiView!.tabAddLogin.selectedIndex = ORDERS;
    super.Opened();
  }

  private get isOrdering(): boolean {
    return this.uiView!.tabAddLogin.selectedIndex === ORDERS;
  }
  protected override get endsAt(): number {
    const { begintime } = this.m_AcInfo;
    return this.isOrdering && begintime ? (begintime + BEFORE_HE_COMES * DAY) * 1000 : super.endsAt;
  }

  override DrawUI() {
    const { listGift, imgTip1 } = this.uiView!;
    const isOrder = ({ tpl }: RewardState) => !!tpl.param2;
    listGift.array = this.rewards
      .filter((one) => isOrder(one) === this.isOrdering)
      .map((one): Gift => {
        const row = giftRow(this.m_BaseACMainLB!, one);
        const why = isOrder(one) ? OVER : !one.count && ORDER_FIRST;
        return { ...row, need: 0, ...(row.state === 'locked' && why && { label: LT(why) }) };
      });
    imgTip1.visible = this.rewards.some((one) => one.canGet && !isOrder(one));
  }
}
