/** Base class of boxes that scale with the screen. */

import { Box, type Node, stage } from '#engine';

export abstract class GrowingBox extends Box {
  /** Scale on this screen; 1 on the standard one. */
  protected abstract readonly growth: number;
  /** Scale set by the scene. */
  private own: { x: number; y: number } | undefined;
  /** The node whose size determines the scale. */
  protected around: Node = stage;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (!displayed) {
      this.around.off('resize', this);
      return;
    }
    this.around.on('resize', this, this.fit);
    this.fit();
  }

  protected fit() {
    this.own ??= { x: this.scaleX, y: this.scaleY };
    this.scale(this.own.x * this.growth, this.own.y * this.growth);
  }
}
