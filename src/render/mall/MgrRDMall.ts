/** Shop with changing goods as a page of the mall. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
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

  protected override taps(): Taps<'shop2'> {
    return { btnReset2: this.refresh };
  }
}
