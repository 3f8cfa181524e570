/** Grows with the screen, by the measure that each kind of it has. */

import { Box, stage } from '#engine';

export abstract class GrowingBox extends Box {
  /** How large it is on this screen; 1 on the usual one. */
  protected abstract readonly growth: number;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (!displayed) return void stage.off('resize', this);
    stage.on('resize', this, this.fit);
    this.fit();
  }

  private fit() {
    this.scale(this.growth, this.growth);
  }
}
