/** Item details in the vault, where items can only be moved to the other side. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT, StrUtils } from '#utils/StrUtils';
import { type TimedItem, TipItm } from './TipItm';

const TAKE_OUT = 100876;

export class ItemTipsCangku extends TipItm {
  private isInVault = false;

  openFor(item: TimedItem, isInVault: boolean) {
    // The side is stored before opening because drawing the buttons reads it.
    this.isInVault = isInVault;
    this.open(item);
  }

  protected override drawButtons() {
    const { boxUse1, btnVault, btnGetWay } = this.uiView!;
    // Hides the whole box first, so that buttons left visible by an earlier item don't stay; the
    // lines below then decide about the two used here.
    for (const button of boxUse1.children) button.visible = false;
    btnVault.visible = true;
    btnVault.label = this.isInVault ? LT(TAKE_OUT) : '存入仓库';
    btnGetWay.visible = this.isInVault && !StrUtils.isEmpty(this.row.getWay);
    this.layButtons();
  }

  protected override OnClickVault() {
    // The flag tells on which side the item lies now.
    GlobalRef.s_Cangku.move(this.m_Data!, this.isInVault);
  }
}
