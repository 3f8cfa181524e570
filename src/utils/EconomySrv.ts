/** Where every purchase for money begins: `EconomySrv.gotoPrepay(row)` with a row of the recharge table. */

import { browser } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Goods } from '#logic/plat/PlatformPayment';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from './StrUtils';

/** Taps that follow sooner are taken for the same one, in ms. */
const PAUSE = 1500;

export class EconomySrv {
  private static _lastTime = 0;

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
    const now = Date.now();
    if (now - EconomySrv._lastTime <= PAUSE || !channel.canPay()) return false;
    EconomySrv._lastTime = now;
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
