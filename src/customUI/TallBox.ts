/**
 * Contains a character in a scene, who grows with the height of the scene instead of standing small
 * below an empty sky.
 */

import { GrowingBox } from './GrowingBox';
import { growthIn, MAX_GROWTH, sceneAround } from './sceneGrowth';

export class TallBox extends GrowingBox {
  /** Upward offset at the maximum size. */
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
    const lifted = Math.round((this.lift * (this.growth - 1)) / MAX_GROWTH);
    this.y += this.lifted - lifted;
    this.lifted = lifted;
  }
}
