/** A shop on the expedition. It is gone once the player leaves it or moves on. */

import type { stReturnExpeditionGoods } from '#netData';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

export class LayYZShop extends TipsCmn<Views['yuanzheng5'], stReturnExpeditionGoods> {
  constructor() {
    super(view('yuanzheng5'));
  }
  get ChkCanBuy(): boolean {
    return true;
  }
  override Draw() {
    this.uiView!.listGoods.array = this.m_Data!.goods;
  }
  protected override taps(): Taps<'yuanzheng5'> {
    return this.closingAfter({ btnOper: () => this.send2svr('2.35', { giveup: true }) });
  }
}
