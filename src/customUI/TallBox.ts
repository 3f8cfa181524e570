/** Who stands in a scene: where that is higher than usual he grows with it, and isn't left small below an empty sky. */

import { GrowingBox } from './GrowingBox';
import { growthIn, MOST_GROWTH, sceneAround } from './sceneGrowth';

export class TallBox extends GrowingBox {
  /** So much higher up he stands where he is as large as he gets. */
  lift = 0;
  private lifted = 0;

  protected override displayChanged(displayed: boolean) {
    if (displayed) this.around = sceneAround(this);
    super.displayChanged(displayed);
  }

  protected get growth(): number {
    return growthIn(this.around);
  }

  protected override fit() {
    super.fit();
    const lifted = Math.round((this.lift * (this.growth - 1)) / MOST_GROWTH);
    this.y += this.lifted - lifted;
    this.lifted = lifted;
  }
}
