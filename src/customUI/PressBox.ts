/** A box with the press animation of buttons, for tabs and cells. */

import { Box, type PointerEventName, type PointerInput } from '#engine';
import { PressAnimation } from './pressAnimation';

export class PressBox extends Box {
  private readonly pressAnimation = new PressAnimation(this);

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    this.pressAnimation.follow(event);
  }
}
