/** Shop with changing goods in a window of its own. */

import type { ShopRow } from '#logic/entity/changingShops';
import { type Taps, type Views, view } from '#views';
import { ChangingShop } from './ChangingShop';

/**
 * Shows a given shop in a separate window: open stores the shop and turns the window on, and
 * Opened adds the shop's name to what the base draws.
 */
export class LayRDMall extends ChangingShop<Views['shop5']> {
  override leavesOthers = true;

  constructor() {
    super(view('shop5'));
  }

  open(shop: ShopRow) {
    // Set first, because CanOpen refuses a window without a shop.
    this.m_Lb = shop;
    this.TurnOn();
  }
  override Opened() {
    super.Opened();
    this.uiView!.shopTitle.text = this.m_Lb!.shopName;
  }

  protected override taps(): Taps<'shop5'> {
    return { btnReset: this.refresh };
  }
}
