/**
 * Entry point of all purchases for real money: `EconomySrv.gotoPrepay(row)` with a row of the
 * recharge table.
 */

import { classOf } from '#classes';
import { browser } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Goods } from '#logic/plat/PlatformPayment';
import { purchase } from '#logic/plat/purchase';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from './StrUtils';

const TOO_SOON = 101331;

export class EconomySrv {
  private static lastGoods = 0;

  /** Returns false if no payment was started. */
  static rechargeGoods(id: number): boolean {
    const goods = GetLB('recharge_cp').getDetail(id);
    return !!goods && EconomySrv.gotoPrepay(goods);
  }

  /** Price as shown on buttons. Free goods have no row. */
  static priceOf(id: number): string {
    return PlatformInterface.getMe().RmbDesc(GetLB('recharge_cp').find(id)?.needMoney ?? 0);
  }

  static gotoPrepay(goods: Goods, ext = ''): boolean {
    const channel = PlatformInterface.getMe();
    if (!channel.canPay(true)) return false;
    if (!purchase.mayBegin) {
      // Debounces double taps without a message.
      if (goods.id !== EconomySrv.lastGoods) classOf('TipMsg').messageLocal(TOO_SOON);
      return false;
    }
    EconomySrv.lastGoods = goods.id;
    channel.RunRecharge(goods, ext);
    return true;
  }

  /** Parses a service's response; returns undefined if it is malformed. */
  static parseJsonRet(text: string): any {
    try {
      return JSON.parse(text);
    } catch {
      browser.alert(LT(101642));
      return undefined;
    }
  }
}
