/** Where every purchase for money begins: `EconomySrv.gotoPrepay(row)` with a row of the recharge table. */

import { classOf } from '#classes';
import { browser } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Goods } from '#logic/plat/PlatformPayment';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from './StrUtils';

/** A purchase begins so many ms after the one before at the earliest: its payment may still be coming. */
const PAUSE = 1500;
const TOO_SOON = 101331;

export class EconomySrv {
  private static _lastTime = 0;
  private static lastGoods = 0;

  /** False when nothing was begun. */
  static rechargeGoods(id: number): boolean {
    const goods = GetLB('recharge_cp').getDetail(id);
    return !!goods && EconomySrv.gotoPrepay(goods);
  }

  /** What they cost, as buttons say it; what is free has no row. */
  static priceOf(id: number): string {
    return PlatformInterface.getMe().RmbDesc(GetLB('recharge_cp').find(id)?.needMoney ?? 0);
  }

  static gotoPrepay(goods: Goods, ext = ''): boolean {
    const channel = PlatformInterface.getMe();
    if (!channel.canPay()) return false;
    const now = Date.now();
    if (now - EconomySrv._lastTime <= PAUSE) {
      // Two quick taps on the same are meant as one.
      if (goods.id !== EconomySrv.lastGoods) classOf('TipMsg').messageLocal(TOO_SOON);
      return false;
    }
    EconomySrv._lastTime = now;
    EconomySrv.lastGoods = goods.id;
    channel.RunRecharge(goods, ext);
    return true;
  }

  /** What a service answered; nothing when it makes no sense. */
  static parseJsonRet(text: string): any {
    try {
      return JSON.parse(text);
    } catch {
      browser.alert(LT(101642));
      return undefined;
    }
  }
}
