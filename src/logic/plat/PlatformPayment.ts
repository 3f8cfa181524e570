/**
 * Payment: a purchase is first ordered from the recharge service, then paid with vouchers or
 * through the platform. The goods are delivered by the game server only.
 */

import { classOf } from '#classes';
import { browser, handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { gameArgs } from '#utils/gameArgs';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { GlobalData } from '../data/GlobalData';
import type { Row } from '../tables/CmnTable';
import { PlatformHooks } from './PlatformHooks';
import { purchase } from './purchase';

export type Goods = Row<'recharge_cp'>;

/** The invoice from the recharge service. */
export interface Bill {
  goodsid: number;
  goodsname: string;
  /** Price in real money, and the player's vouchers. */
  amount: number;
  surplus: number;
}

/**
 * The order for the platform's payment and the invoice, or a notice that this was a test purchase.
 */
export type OrderAnswer = [order: unknown, bill?: Bill] & {
  IsTestCharge?: boolean;
  Num?: number;
  /** Additional data for the payment service. */
  exts?: string;
};

/** Vouchers per unit of real money. */
export const VOUCHERS = 10;
/** Type of goods that are premium currency and can't be bought with vouchers. */
const TOP_UP = 34;

/** Discount paid by the game's host. */
interface Subsidy {
  subsidyMoney?: number;
  /** In cents. */
  subsidyAfterMoney: number;
}
/** Discounts by ten times the price. */
export type Subsidies = Readonly<Record<number, Subsidy>>;

export abstract class PlatformPayment extends PlatformHooks {
  m_SupportRecharge = true;

  /** Parses JSON; returns undefined if it is malformed. */
  abstract TryProcJson(text: string): any;

  /** Whether purchases are available. With `showMessage` the player is told if they aren't. */
  canPay(showMessage = false): boolean {
    this.m_SupportRecharge = gameArgs.get('recharge') === 'true' && !LoginDefine.s_cantPay;
    if (showMessage && !this.m_SupportRecharge) {
      classOf('TipMsg').message('充值尚未开放，敬请期待');
    }
    return this.m_SupportRecharge;
  }
  /** During app store reviews, everything related to payment is hidden. */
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

  // ---- a purchase -------------------------------------------------------------------------------

  /** Starts a purchase. `ext` is passed back to the feature that sells the goods. */
  RunRecharge(goods: Goods, ext = '', _flag = false) {
    this.QueryDoRecharge(goods, [LoginDefine.s_LoginOnlyID, GlobalData.MyLev(), ext].join('|'));
  }

  QueryDoRecharge(goods: Goods, exts = '', _flag = true) {
    if (!this.canPay(true)) return;
    purchase.post(gameArgs.get('rechargeUrl') ?? '', this.getRechargeData(goods, exts), {
      done: handler(this, this.rechargeCB, [goods, exts]),
      failed: handler(this, this.rechargeFailed),
    });
  }

  /** Returns the order as JSON; `more` contains additional fields of some editions. */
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
    GlobalRef.RpcTo('UIE_PaymentClosed');
  }

  rechargeCB(goods: Goods, exts: string, text: string) {
    const answer: OrderAnswer | undefined = this.TryProcJson(text) ?? undefined;
    if (answer?.IsTestCharge) return classOf('TipMsg').message(LT(100811) + answer.Num);
    const order = answer?.[0] || answer?.[1] ? answer : undefined;
    if (!order) this.rechargeFailed();
    if (order && paysWithVouchers(goods, order[1])) this.payWithVouchers(order, exts);
    else this.SdkRecharge(order, exts);
  }

  /** Asks the player first, unless that was disabled today for such a price. */
  private payWithVouchers(answer: OrderAnswer, exts: string) {
    const dialog = classOf('LayRechargeScrip').getMe();
    const bill = answer[1]!;
    Object.assign(answer, { exts });
    if (LHelp.getTodayDoneFlag(voucherFlag(), bill.amount)) dialog.recharge(bill, answer);
    else dialog.open(answer);
  }

  /** Pays through the platform; without a host, through a test service. */
  SdkRecharge(answer?: OrderAnswer, exts = '') {
    this.initSubsidy();
    if (answer) classOf('TestRechargeManager').getMe().recharge(answer, exts);
  }
}

/** Storage key of "pay with vouchers without asking today". */
export function voucherFlag(): string {
  const { sid, s_Qid } = LoginDefine;
  return `${sid}${s_Qid}${GlobalData.data.Only64ID}.RechargeScripFlag`;
}

export const isAffordable = ({ amount, surplus }: Bill) => surplus / VOUCHERS >= amount;

function paysWithVouchers({ chargeType, canPayCai }: Goods, bill: Bill | undefined): boolean {
  if (!bill || chargeType === TOP_UP || !canPayCai) return false;
  return (bill.surplus > 0 && isAffordable(bill)) || !!gameArgs.get('alwaysUseCai');
}
