/**
 * Stays at a point of a scene's picture when that is scaled up on wide screens, but keeps its own
 * size.
 */

import { WideBox } from './WideBox';

export class WidePin extends WideBox {
  /** Distance on the standard screen between that point and the height that the picture keeps. */
  below = 0;

  protected override fit() {
    this.y = this.below * (this.growth - 1);
  }
}
