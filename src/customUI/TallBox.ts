/** Who stands in a scene: on screens that are longer than usual he grows with it, and isn't left small below an empty sky. */

import { Box, stage } from '#engine';

const USUAL = 1334;
/** So much longer, he is as large as he gets. */
const LONGEST = 290;
const MOST = 0.25;

export class TallBox extends Box {
  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (!displayed) return void stage.off('resize', this);
    stage.on('resize', this, this.fit);
    this.fit();
  }

  private fit() {
    const longer = Math.min(1, Math.max(0, (stage.height - USUAL) / LONGEST));
    const size = 1 + MOST * longer;
    this.scale(size, size);
  }
}
