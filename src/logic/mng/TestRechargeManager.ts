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
import { pendingPurchase } from '../plat/pendingPurchase';

const MIN_LEVEL = 1;

export class TestRechargeManager extends MgrCmn<Views['chongzhiceshi']> {
  override leavesOthers = true;

  /** Server time in seconds of the last confirmation, to debounce double taps. */
  private static _lastTime = 0;

  private bill: Bill | undefined;
  private exts = '';

  constructor() {
    super(view('chongzhiceshi'), false);
  }

  recharge(answer: OrderAnswer, exts = '') {
    const [, bill] = answer;
    if (!bill) return TipMsg.messageLocal(101642);
    this.bill = bill;
    this.exts = exts;
    TestRechargeManager._lastTime = 0;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.labDesc.innerHTML = StrUtils.FmtHtm(LT(100161));
    lay.labDesc.height = lay.labDesc.textHeight + 4;
  }

  override Opened() {
    const { labGoods, labPrice, labBalance } = this.uiView!;
    labGoods.text = this.bill!.goodsname;
    labPrice.text = this.bill!.amount + LT(100258);
    labBalance.text = '';
    this.post(http, 'getBalance.php', {}, this.gotBalance);
  }
  override Closed() {
    this.RpcTo('UIE_PaymentClosed');
  }
  private gotBalance({ cmd, balance }: { cmd: number; balance: number }) {
    if (cmd === 1) this.uiView!.labBalance.text = balance + LT(100258);
    else TipMsg.messageLocal(101652);
  }

  protected override taps(): Taps<'chongzhiceshi'> {
    return {
      btnCancel: this.TurnOff,
      btnConfirm: this.confirm,
    };
  }

  private confirm() {
    const now = GlobalData.data.SvrSecs;
    const isNew = now - TestRechargeManager._lastTime >= 1;
    TestRechargeManager._lastTime = now;
    if (GlobalData.MyLev() < MIN_LEVEL) return TipMsg.message(MIN_LEVEL + LT(100829));
    if (!isNew || pendingPurchase.isWaiting) return;
    const { s_LoginRoleStr: rolename } = LoginDefine;
    const order = { goodsid: this.bill!.goodsid, rolename, exts: this.exts };
    this.post(pendingPurchase, 'PayCallback.php', order, this.paid);
  }
  private paid({ body }: { body: string }) {
    TipMsg.message(body);
    this.TurnOff();
  }

  /** Allows an immediate retry. */
  private failed() {
    TestRechargeManager._lastTime = 0;
    TipMsg.messageLocal(101642);
  }

  private post(
    services: Pick<typeof http, 'post'>,
    name: string,
    fields: object,
    done: (answer: any) => void,
  ) {
    const account = { openid: LoginDefine.uidOfOs, serverid: LoginDefine.sid };
    const cver = BootStartorDefine.s_ClientVerStr;
    services.post(
      `${gameArgs.get('testAPIPath')}/${name}`,
      { ...account, cver, ...fields },
      { answer: 'json', done: handler(this, done), failed: handler(this, this.failed) },
    );
  }
}
