/**
 * Unlocks the paid side of a pass. Shows the price, the immediate rewards, and those of each level.
 */

import { handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { passes } from '#logic/entity/passes';
import type { Level } from '#logic/entity/passTerms';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';

/** A level of the pass, or an equivalent from a page that has no levels. */
type PassOffer = Pick<Level, 'actRwd' | 'showRwd' | 'type' | 'rechargeid'> & {
  /** Whether it is unlocked. If undefined, the server's state counts. */
  pay?: boolean;
};

export class MgrBuyZL extends MgrCmn<Views['zhanlingjiesuo']> {
  override leavesOthers = true;
  private offer!: PassOffer;
  private warning = '';

  constructor() {
    super(view('zhanlingjiesuo'));
  }

  override get takesMoney() {
    return true;
  }

  /** `warning` must be confirmed before the purchase. */
  Open(offer: PassOffer, warning = '') {
    this.offer = offer;
    this.warning = warning;
    if (this.isOpen) this.Opened();
    else this.TurnOn();
  }

  override Opened() {
    const { actRwd, showRwd, type, rechargeid, pay = passes.isUnlocked(type) } = this.offer;
    const { listRwd, listAllRwd, btnBuy } = this.uiView!;
    listRwd.array = thingsOf(actRwd ?? []);
    listAllRwd.array = thingsOf(showRwd ?? []);
    btnBuy.label = GetLB('recharge_cp').find(rechargeid)?.name ?? '';
    btnBuy.disabled = pay;
  }
  override Closed() {
    this.warning = '';
  }

  protected override taps(): Taps<'zhanlingjiesuo'> {
    return { btnBuy: this.buy };
  }
  private buy() {
    if (this.warning) TipBox.STip(this.warning, handler(this, this.pay));
    else this.pay();
  }
  private pay() {
    if (EconomySrv.rechargeGoods(this.offer.rechargeid)) this.TurnOff();
  }
}
