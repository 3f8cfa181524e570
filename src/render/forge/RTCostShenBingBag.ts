/** Material for the breakthrough of a divine weapon. */

import { classOf } from '#classes';
import { FoodCell } from './FoodCell';

export class RTCostShenBingBag extends FoodCell {
  protected tapped() {
    if (!this.food) return;
    classOf('MgrShenBingbag').getMe().switchFood(this.food);
    this.showChosen();
  }
}
