/** What is written on a scene's picture, around the picture's middle: on wide screens it grows with it, and stays in its place. */

import { Box, stage } from '#engine';

const USUAL = 750;

export class WideBox extends Box {
  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (!displayed) return void stage.off('resize', this);
    stage.on('resize', this, this.fit);
    this.fit();
  }

  private fit() {
    const size = Math.max(1, stage.width / USUAL);
    this.scale(size, size);
  }
}
