/** A shop on the expedition. It is gone once the player leaves it or moves on. */

import type { OnlyId } from '#logic/net/onlyId';
import { type Taps, view } from '#views';
import { StallWindow } from './StallWindow';

export class LayYZShop extends StallWindow {
  constructor() {
    super(view('yuanzheng5'));
  }
  protected buy(goodsID: OnlyId) {
    this.send2svr('2.35', { goodsID });
  }
  protected override taps(): Taps<'yuanzheng5'> {
    return this.closingAfter({ btnOper: () => this.send2svr('2.35', { giveup: true }) });
  }
}
