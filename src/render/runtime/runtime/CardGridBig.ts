/** The large card of one of the player's heroes; a tap opens his panel. */

import { classOf } from '#classes';
import type { PointerInput } from '#engine';
import { CardGrid } from './CardGrid';

export class CardGridBig extends CardGrid {
  /** Leaves taps to the list. */
  passClick = false;

  override onMouseClick(_input: PointerInput) {
    if (!this.passClick && this._card) classOf('MgrHeroLay').getMe().ShowCardLay(this._card);
  }
}
