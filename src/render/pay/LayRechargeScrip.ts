/**
 * Offers to pay for a purchase with vouchers. Its cross continues with money; a tap beside it or
 * the back key cancels the purchase.
 */

import { handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import {
  type Bill,
  isAffordable,
  type OrderAnswer,
  VOUCHERS,
  voucherFlag,
} from '#logic/plat/PlatformPayment';
import { purchase } from '#logic/plat/purchase';
import { gameArgs } from '#utils/gameArgs';
import { LHelp } from '#utils/LHelp';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

export class LayRechargeScrip extends TipsCmn<Views['daibi'], OrderAnswer> {
  constructor() {
    super(view('daibi'));
  }

  private get bill(): Bill {
    return this.m_Data![1]!;
  }

  override open(answer: OrderAnswer) {
    purchase.ask(this);
    super.open(answer);
  }

  override InitLay() {
    this.uiView!.htmlDesc.innerHTML = StrUtils.FmtHtm(LT(200385));
  }

  override Draw() {
    const { labName, labPrice, labRemain, btnConfirm, checkTips } = this.uiView!;
    const { goodsname, amount, surplus } = this.bill;
    labName.text = goodsname;
    labPrice.text = PlatformInterface.getMe().RmbDesc(amount);
    labRemain.text = StrUtils.ShowCoinStr(surplus);
    btnConfirm.label = amount * VOUCHERS + LT(200836);
    checkTips.selected = false;
  }

  override Closed() {
    this.RpcTo('UIE_PaymentClosed');
  }

  /** Its cross leads on to a payment with money. */
  override isWayOut() {
    return false;
  }
  protected override taps(): Taps<'daibi'> {
    const { checkTips } = this.uiView!;
    return {
      boxTips: () => {
        checkTips.selected = !checkTips.selected;
      },
      btnConfirm: this.confirm,
      btnClose: this.payWithMoney,
    };
  }

  private confirm() {
    const { checkTips } = this.uiView!;
    if (!isAffordable(this.bill)) return TipMsg.message(LT(100154, [LT(200836)]));
    this.recharge(this.bill, this.m_Data!);
    // Only remembered after an actual payment with vouchers.
    if (checkTips.selected) LHelp.saveTodayDoneFlag(voucherFlag(), this.bill.amount);
    this.TurnOff();
  }

  private payWithMoney() {
    const answer = this.m_Data!;
    if (gameArgs.get('alwaysUseCai')) ResTypeEm.GetResGainTip(ResTypeEm.RTE_RAINBOW);
    else PlatformInterface.getMe().SdkRecharge(answer, answer.exts);
  }

  /**
   * Pays with vouchers. The game server delivers the goods. `answer` is needed for paying with
   * money instead if the request fails.
   */
  recharge(bill: Bill, answer: OrderAnswer = [undefined, bill]) {
    purchase.post(gameArgs.get('testPayUrl') ?? '', bill, {
      answer: 'json',
      done: handler(this, this.paid),
      failed: handler(this, this.failed, [answer]),
    });
  }
  private paid({ body }: { body: string }) {
    TipMsg.message(body);
  }
  /**
   * The payment may have succeeded, so the same order is offered again: it is never charged twice,
   * unlike a new one.
   */
  private failed(answer: OrderAnswer) {
    TipMsg.messageLocal(101642);
    this.open(answer);
  }
}
