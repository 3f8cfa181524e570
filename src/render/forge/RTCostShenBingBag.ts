/** A divine weapon that another one can take for its breakthrough. */

import { classOf } from '#classes';
import { FoodCell } from './FoodCell';

export class RTCostShenBingBag extends FoodCell {
  protected tapped() {
    if (!this.food) return;
    classOf('MgrShenBingbag').getMe().switchFood(this.food);
    this.showChosen();
  }
}
