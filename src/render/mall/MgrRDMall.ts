/** Shop with changing goods as a page of the mall. */

import type { Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { ShopRow } from '#logic/entity/changingShops';
import { type Taps, type Views, view } from '#views';
import { RTNav } from '../runtime/runtime/RTNav';
import { ChangingShop } from './ChangingShop';

export class MgrRDMall extends ChangingShop<Views['shop2']> {
  constructor() {
    super(view('shop2'));
  }
  override MgrInit() {
    RTNav.AddNav('tabShop1', 1, this, 'boxContent', GlobalRef.s_ShopMgr);
  }

  /** Opens a shop on another page of the mall. */
  showIn(box: Node, shop: ShopRow) {
    const isOther = shop !== this.m_Lb;
    this.m_Lb = shop;
    box.visible = true;
    if (!this.isOpen) this.TurnOn(this);
    else if (isOther) this.Opened();
  }

  protected override taps(): Taps<'shop2'> {
    return { btnReset2: this.refresh };
  }
}
