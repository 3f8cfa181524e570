/** Asks whether to post a recruiting message in the chat. */

import { classOf } from '#classes';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { owned } from '#logic/data/owned';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

/** Limit per day, price of the first, and price increase. */
const MOST = 170;
const PRICE = 171;
const MORE = 172;

export class PanelClanRecruit extends TipsCmn<Views['guild6']> {
  constructor() {
    super(view('guild6'));
  }

  private get today(): number {
    // The count comes with the member list. `classOf` avoids an import cycle, since
    // PanelClanMember imports PanelClanJoinReq, which imports this class. Before any list has
    // come, the count is 0.
    return classOf('PanelClanMember').getMe().memInfo?.dailyRecruit ?? 0;
  }
  /**
   * With a first price of 50 and an increase of 20, the third message of the day costs 50 + 20 * 2
   * = 90.
   */
  private get price(): number {
    return GlobalID.getVal(PRICE) + GlobalID.getVal(MORE) * this.today;
  }

  override Draw() {
    const { price } = this;
    const lay = this.uiView!;
    const isEnough = owned(Resource.INGOTS) >= price;
    const cost = cStr(LT(100853), '#151515', 24) + cStr(price + LT(100307), '#aa6c47', 24);
    // At a price of 0 the question leaves out the cost, and the free tip appears instead.
    const question = (price > 0 ? cost : '') + cStr(LT(200285), '#151515', 24);
    lay.title.innerHTML = question;
    lay.labFreeTip.visible = price <= 0;
    lay.labCostDesc.text = price + LT(100521);
    lay.labCost.text = [owned(Resource.INGOTS), price]
      .map((n) => StrUtils.ShowCoinStr(n))
      .join('/');
    lay.labCost.color = isEnough ? '#c8e2e7' : '#bf3628';
    lay.labRestT.text = `${LT(100522)}${GlobalID.getVal(MOST) - this.today}条`;
  }

  protected override taps(): Taps<'guild6'> {
    return { btnConfirm: this.post, btnCancel: this.TurnOff };
  }
  private post() {
    // Checked again here because ingots may have been spent since drawing.
    if (owned(Resource.INGOTS) < this.price) {
      TipMsg.messageLocal(101273);
      return;
    }
    this.send2svr('6.31');
    // Fetches `memInfo` again, from which the next price and the remaining count are worked out.
    this.send2svr('6.26');
    this.TurnOff();
  }
}
