/** A box that answers a press as buttons do, for tabs and cells. */

import { Box, type PointerEventName, type PointerInput } from '#engine';
import { Shrinking } from './shrinking';

export class PressBox extends Box {
  private readonly shrinking = new Shrinking(this);

  override pointed(event: PointerEventName, input: PointerInput) {
    super.pointed(event, input);
    this.shrinking.follow(event);
  }
}
