/** Follows what is painted in a scene's picture when that grows on wide screens, but keeps its own size. */

import { WideBox } from './WideBox';

export class WidePin extends WideBox {
  /** How far its mark lies below the height that the picture keeps, on the usual screen. */
  below = 0;

  protected override fit() {
    this.y = this.below * (this.growth - 1);
  }
}
