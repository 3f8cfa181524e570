/** Material for infusing a divine weapon. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FoodCell } from './FoodCell';

export class RTCostShenBSel extends FoodCell {
  protected tapped() {
    if (!this.food) return;
    GlobalRef.c_ShenBSel.switchFood(this.food);
    this.showChosen();
  }
}
