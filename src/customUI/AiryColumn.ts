/** A column whose parts stand further apart the higher it is, up to a point. */

import { lineUpDown, type Node, VBox } from '#engine';

export class AiryColumn extends VBox {
  /** So far apart they stand at most; `space` is the least. */
  mostSpace = 0;

  protected override sizeChanged() {
    super.sizeChanged();
    this.contentChanged();
  }

  protected override lineUp(shown: readonly Node[]) {
    const needed = shown.reduce((sum, { height }) => sum + height, 0);
    const free = (this.height - needed) / Math.max(1, shown.length - 1);
    lineUpDown(shown, Math.round(Math.min(this.mostSpace, Math.max(this.space, free))));
  }
}
