/** Who stands in a scene: where that is higher than usual he grows with it, and isn't left small below an empty sky. */

import { GrowingBox } from './GrowingBox';
import { growthIn, sceneAround } from './sceneGrowth';

export class TallBox extends GrowingBox {
  protected override displayChanged(displayed: boolean) {
    if (displayed) this.around = sceneAround(this);
    super.displayChanged(displayed);
  }

  protected get growth(): number {
    return growthIn(this.around);
  }
}
