/** An item in the vault, or in the bag beside it. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';
import type { Stored } from '../MgrStoreBag';

/**
 * Shows a stored item. A tap moves it at once if `FastAcc` is set, and otherwise opens a tip for
 * it. Both ways pass on the entry's `vaultType` with the item, and an empty cell ignores the tap.
 */
export class VaultCell extends RTIconGridWithName1 {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(data: Stored | null) {
    super.showData(data);
    if (this.icon) this.icon.clickEnable = false;
  }

  private tapped() {
    const stored = this.dataSource as Stored | null;
    if (!stored) return;
    const { item, vaultType } = stored;
    if (GlobalRef.s_Cangku.FastAcc) GlobalRef.s_Cangku.move(item, vaultType);
    else classOf('ItemTipsCangku').getMe().openFor(item, vaultType);
  }
}
