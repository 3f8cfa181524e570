/** Asks how many of a listing the player wants, and stays until he has them. */

import { mainTimer } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AuctionItem } from '#logic/cusCmd/BourdeRet';
import { owned } from '#logic/data/owned';
import { costOf, DIAMONDS, type Phase, PURCHASE_PAUSE, phaseOf } from '#logic/entity/auction';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { BuyTip } from '../mall/BuyTip';
import { TipMsg } from '../tips/TipMsg';
import { tradedIn } from './traits';

const SHORT_OF = 100154;
const WAIT = 200915;
const BUY = 290318;

export class LayBourseBuy extends BuyTip<AuctionItem> {
  /** The price stays that with which the dialog has opened. */
  private phase: Phase = 'onSale';
  private askedAt = Number.NEGATIVE_INFINITY;

  protected override takes(): Takes {
    return { GoResetLogin: () => this.answered(false, true) };
  }

  protected override offer() {
    const listing = this.m_Data!;
    this.phase = phaseOf(listing, serverSeconds()).phase;
    return {
      item: tradedIn(listing).item,
      price: { id: DIAMONDS, count: listing.price },
      max: listing.itemcnt,
    };
  }
  protected override totalOf(count: number) {
    return costOf(this.m_Data!.price, count, this.phase);
  }

  /** How it ended; what can't be bought any more has no dialog. */
  answered(isDone: boolean, isOver: boolean) {
    if (!isDone) this.askedAt = Number.NEGATIVE_INFINITY;
    if (isOver) this.TurnOff();
  }

  protected override reqBuy(count: number) {
    const sum = this.totalOf(count);
    if (this.left > 0) TipMsg.messageLocal(WAIT, [this.left]);
    else if (sum > owned(DIAMONDS))
      TipMsg.messageLocal(SHORT_OF, [ResTypeEm.GetResItemName(DIAMONDS)]);
    else if (GlobalRef.s_Purchase.pay(this.m_Data!, count, sum)) this.askedAt = mainTimer.now;
  }

  // ---- the pause after a purchase ------------------------------------------------------------------

  private get left(): number {
    return Math.max(0, Math.ceil(PURCHASE_PAUSE - (mainTimer.now - this.askedAt) / SECOND));
  }
  override Opened() {
    super.Opened();
    mainTimer.loop(SECOND / 4, this, this.drawPause);
    this.drawPause();
  }
  override Closed() {
    mainTimer.clear(this, this.drawPause);
  }
  private drawPause() {
    this.uiView!.btnBuy.label = this.left ? `${this.left}` : LT(BUY);
  }

  protected override taps(): Taps<'daojugoumai'> {
    return { btnBuy: () => this.reqBuy(this.counter.count) };
  }
}
