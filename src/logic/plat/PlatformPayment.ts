/**
 * How players pay. A purchase is first ordered from the recharge service; what it answers is paid with vouchers or in
 * the edition's own way. What was bought comes from the game server alone.
 */

import { classOf } from '#classes';
import { browser, handler, http } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { gameArgs } from '#utils/gameArgs';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { GlobalData } from '../data/GlobalData';
import type { Row } from '../tables/CmnTable';
import { PlatformHooks } from './PlatformHooks';

export type Goods = Row<'recharge_cp'>;

/** What the recharge service wants to be paid. */
export interface Bill {
  goodsid: number;
  goodsname: string;
  /** The price in money, and the player's vouchers. */
  amount: number;
  surplus: number;
}

/** The order for the edition's payment and the bill, or word of a charge that was only a test. */
export type OrderAnswer = [order: unknown, bill?: Bill] & {
  IsTestCharge?: boolean;
  Num?: number;
  /** Goes with the purchase to the service that takes the payment. */
  exts?: string;
};

/** So many vouchers are worth one unit of money. */
export const VOUCHERS = 10;
/** Goods of this kind are premium coins, which vouchers don't buy. */
const TOP_UP = 34;

/** What the host of the game adds to a price: such goods cost less. */
interface Subsidy {
  subsidyMoney?: number;
  /** In hundredths. */
  subsidyAfterMoney: number;
}
/** By ten times the price. */
export type Subsidies = Readonly<Record<number, Subsidy>>;

export abstract class PlatformPayment extends PlatformHooks {
  m_SupportRecharge = true;

  /** The record that a JSON text describes; nothing when it is none. */
  abstract TryProcJson(text: string): any;

  /** Whether the player can pay; one who tries in vain is told. */
  canPay(showMessage = false): boolean {
    this.m_SupportRecharge = gameArgs.get('recharge') === 'true' && !LoginDefine.s_cantPay;
    if (showMessage && !this.m_SupportRecharge) {
      classOf('TipMsg').message('充值尚未开放，敬请期待');
    }
    return this.m_SupportRecharge;
  }
  /** Stores look at the game: nothing that has to do with payment is shown. */
  inReview(): boolean {
    return !this.canPay();
  }

  RmbDesc(amount: number | string): string {
    return amount + LT(100258);
  }
  getPfMoneyStr(amount: number): string {
    if (amount === 10000) return LT(101856);
    return amount > 10000 ? (amount / 10000).toFixed(2) + LT(101855) : String(amount);
  }
  isFromBuy(): boolean {
    return false;
  }

  // ---- a purchase --------------------------------------------------------------------------------

  /** Begins one; `ext` is what the feature that sells wants to know when it is paid. */
  RunRecharge(goods: Goods, ext = '', _flag = false) {
    this.QueryDoRecharge(goods, [LoginDefine.s_LoginOnlyID, GlobalData.MyLev(), ext].join('|'));
  }

  QueryDoRecharge(goods: Goods, exts = '', _flag = true) {
    if (!this.canPay(true)) return;
    http.post(gameArgs.get('rechargeUrl') ?? '', this.getRechargeData(goods, exts), {
      done: handler(this, this.rechargeCB, [goods, exts]),
      failed: handler(this, this.rechargeFailed),
    });
  }

  /** The order as JSON; `more` is what some editions add to it. */
  getRechargeData({ id }: Goods, exts = '', more: object = {}): string {
    return JSON.stringify({
      goodsid: id,
      accountid: LoginDefine.s_Qid,
      zoneid: LoginDefine.srvCfg?.id,
      zonename: LoginDefine.s_TheSvrName,
      rolenameinfo: LoginDefine.s_LoginRoleStr,
      mpf: LoginDefine.s_TheMPF,
      imei: LoginDefine.s_Imei,
      payIP: LoginDefine.s_MyClientIP,
      ...more,
      exts,
    });
  }

  private rechargeFailed() {
    browser.alert('非常抱歉 充值请求失败');
  }

  rechargeCB(goods: Goods, exts: string, text: string) {
    const answer: OrderAnswer | undefined = this.TryProcJson(text) ?? undefined;
    if (answer?.IsTestCharge) classOf('TipMsg').message(LT(100811) + answer.Num);
    else if (answer && paysWithVouchers(goods, answer[1])) this.payWithVouchers(answer, exts);
    else this.SdkRecharge(answer, exts);
  }

  /** Asks first, unless the player wants no more questions today. */
  private payWithVouchers(answer: OrderAnswer, exts: string) {
    const dialog = classOf('LayRechargeScrip').getMe();
    Object.assign(answer, { exts });
    if (LHelp.getTodayDoneFlag(voucherFlag())) dialog.recharge(answer[1]!, answer);
    else dialog.open(answer);
  }

  /** Pays in the edition's own way: without a host, with the money of a test service. */
  SdkRecharge(answer?: OrderAnswer, exts = '') {
    this.initSubsidy();
    if (answer) classOf('TestRechargeManager').getMe().recharge(answer, exts);
  }
}

/** Where it is kept on the device that vouchers pay today without a question. */
export function voucherFlag(): string {
  const { sid, s_Qid } = LoginDefine;
  return `${sid}${s_Qid}${GlobalData.data.Only64ID}.RechargeScripFlag`;
}

export const isAffordable = ({ amount, surplus }: Bill) => surplus / VOUCHERS >= amount;

function paysWithVouchers({ chargeType, canPayCai }: Goods, bill: Bill | undefined): boolean {
  if (!bill || chargeType === TOP_UP || !canPayCai) return false;
  return (bill.surplus > 0 && isAffordable(bill)) || !!gameArgs.get('alwaysUseCai');
}
