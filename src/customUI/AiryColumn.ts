/** A column whose gaps grow with its height, up to a limit. */

import { lineUpDown, type Node, VBox } from '#engine';

export class AiryColumn extends VBox {
  /** Maximum gap; `space` is the minimum. */
  maxSpace = 0;

  protected override sizeChanged() {
    super.sizeChanged();
    this.contentChanged();
  }

  protected override lineUp(shown: readonly Node[]) {
    const needed = shown.reduce((sum, { height }) => sum + height, 0);
    const free = (this.height - needed) / Math.max(1, shown.length - 1);
    lineUpDown(shown, Math.round(Math.min(this.maxSpace, Math.max(this.space, free))));
  }
}
