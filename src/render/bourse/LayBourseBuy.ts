/** Asks for the quantity to buy from a listing. Stays open until the purchase succeeds. */

import { mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AuctionItem } from '#logic/cusCmd/BourdeRet';
import { owned } from '#logic/data/owned';
import { costOf, DIAMONDS, type Phase, PURCHASE_PAUSE, phaseOf } from '#logic/entity/auction';
import { LHelp } from '#utils/LHelp';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import type { Taps } from '#views';
import { BuyTip } from '../mall/BuyTip';
import { TipMsg } from '../tips/TipMsg';
import { tradedIn } from './traits';

const SHORT_OF = 100154;
const WAIT = 200915;
/** Result code of "4.3" for listings that are no longer on sale. */
const EXPIRED = 40;

export class LayBourseBuy extends BuyTip<AuctionItem> {
  /**
   * Phase of the listing when the dialog opened. It determines the price, which doesn't change
   * while the dialog is open.
   */
  private phase: Phase = 'onSale';
  private requestedAt = Number.NEGATIVE_INFINITY;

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

  /** Handles the result. `isOver` means that the listing isn't available any more. */
  answered(isDone: boolean, isOver: boolean) {
    if (!isDone) this.requestedAt = Number.NEGATIVE_INFINITY;
    if (isOver) this.TurnOff();
  }

  protected override reqBuy(count: number) {
    const sum = this.totalOf(count);
    if (this.left > 0) TipMsg.messageLocal(WAIT, [this.left]);
    else if (sum > owned(DIAMONDS))
      TipMsg.messageLocal(SHORT_OF, [LHelp.TipNeedItem(DIAMONDS, true)]);
    else if (GlobalRef.s_Purchase.pay(this.m_Data!, count, sum)) this.requestedAt = mainTimer.now;
  }

  // ---- delay after a purchase -------------------------------------------------------------------

  private get left(): number {
    return Math.max(0, Math.ceil(PURCHASE_PAUSE - (mainTimer.now - this.requestedAt) / SECOND));
  }
  override Opened() {
    super.Opened();
    mainTimer.loop(SECOND / 4, this, this.tick);
    this.drawPause();
  }
  override Closed() {
    mainTimer.clear(this, this.tick);
  }
  private tick() {
    if (phaseOf(this.m_Data!, serverSeconds()).phase !== 'expired') return this.drawPause();
    TipMsg.StrErr('4.3', EXPIRED);
    this.TurnOff();
  }
  private drawPause() {
    this.uiView!.btnBuy.label = this.left ? `${this.left}` : '购买';
  }

  protected override taps(): Taps<'daojugoumai'> {
    return { btnBuy: () => this.reqBuy(this.counter.count) };
  }
}
