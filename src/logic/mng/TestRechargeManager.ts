/** Pays an order through the test service, for editions without a real payment. */

import { handler, http } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { MgrCmn } from '#render/MgrCmn';
import { TipMsg } from '#render/tips/TipMsg';
import { gameArgs } from '#utils/gameArgs';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GlobalData } from '../data/GlobalData';
import type { Bill, OrderAnswer } from '../plat/PlatformPayment';
import { purchase } from '../plat/purchase';

/**
 * A level of 0 is refused in `confirm`, level 1 and above may pay.
 */
const MIN_LEVEL = 1;

/**
 * `recharge` stores the order and opens the window, `Opened` shows it and asks for the balance,
 * and `confirm` posts it. The answer then either closes the window in `paid` or offers the same
 * order again in `failed`.
 */
export class TestRechargeManager extends MgrCmn<Views['chongzhiceshi']> {
  override leavesOthers = true;

  /**
   * Set by `recharge` before the window opens; `Opened` and `confirm` rely on that. It isn't
   * cleared on closing, so `failed` can reopen the window with it.
   */
  private bill: Bill | undefined;
  private exts = '';

  constructor() {
    super(view('chongzhiceshi'), false);
  }

  /**
   * The bill is the second element of the answer. Without one, a message appears and the window
   * stays as it was.
   */
  recharge(answer: OrderAnswer, exts = '') {
    const [, bill] = answer;
    if (!bill) return TipMsg.messageLocal(101642);
    this.bill = bill;
    this.exts = exts;
    purchase.ask(this);
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.labDesc.innerHTML = StrUtils.FmtHtm(LT(100161));
    // The text must be set first, since the height is taken from it.
    lay.labDesc.height = lay.labDesc.textHeight + 4;
  }

  override Opened() {
    const { labGoods, labPrice, labBalance } = this.uiView!;
    labGoods.text = this.bill!.goodsname;
    labPrice.text = this.bill!.amount + LT(100258);
    // Blank until the answer arrives, so the balance from an earlier opening isn't mistaken for
    // the current one.
    labBalance.text = '';
    http.post(...this.requestTo('getBalance.php'), {
      answer: 'json',
      done: handler(this, this.gotBalance),
      failed: handler(this, this.gotNoBalance),
    });
  }
  override Closed() {
    this.RpcTo('UIE_PaymentClosed');
  }
  /**
   * Any `cmd` other than 1 is handled like a failed request, and the balance stays blank.
   */
  private gotBalance({ cmd, balance }: { cmd: number; balance: number }) {
    if (cmd === 1) this.uiView!.labBalance.text = balance + LT(100258);
    else this.gotNoBalance();
  }
  private gotNoBalance() {
    TipMsg.messageLocal(101652);
  }

  protected override taps(): Taps<'chongzhiceshi'> {
    return {
      btnCancel: this.TurnOff,
      btnConfirm: this.confirm,
    };
  }

  private confirm() {
    if (GlobalData.MyLev() < MIN_LEVEL) return TipMsg.message(MIN_LEVEL + LT(100829));
    const { s_LoginRoleStr: rolename } = LoginDefine;
    // Built from the stored bill and `exts`, so a retry after `failed` names the same goods.
    const order = { goodsid: this.bill!.goodsid, rolename, exts: this.exts };
    purchase.post(...this.requestTo('PayCallback.php', order), {
      answer: 'json',
      done: handler(this, this.paid),
      failed: handler(this, this.failed),
    });
  }
  private paid({ body }: { body: string }) {
    TipMsg.message(body);
    this.TurnOff();
  }
  /**
   * The payment may have succeeded, so the same order is offered again, also if the player has
   * closed the window meanwhile: it is never charged twice, unlike a new one.
   */
  private failed() {
    TipMsg.messageLocal(101642);
    purchase.ask(this);
    this.TurnOn();
  }

  /**
   * Gives the address and body as a pair, to be spread into `post`. The fields come last, so one
   * named like an account field would replace it.
   */
  private requestTo(name: string, fields: object = {}): [address: string, body: object] {
    const account = { openid: LoginDefine.uidOfOs, serverid: LoginDefine.sid };
    const cver = BootStartorDefine.s_ClientVerStr;
    return [`${gameArgs.get('testAPIPath')}/${name}`, { ...account, cver, ...fields }];
  }
}
