/** Grows with the screen, by the measure that each kind of it has. */

import { Box, type Node, stage } from '#engine';

export abstract class GrowingBox extends Box {
  /** How large it is on this screen; 1 on the usual one. */
  protected abstract readonly growth: number;
  /** How large the scene has it. */
  private own: { x: number; y: number } | undefined;
  /** With whose size it grows. */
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
