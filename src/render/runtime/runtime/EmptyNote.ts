/** What stands in place of an empty list: it watches the list called `of` beside it, and shows itself as long as that is empty. */

import { Box, List, mainTimer } from '#engine';

export class EmptyNote extends Box {
  /** Name of the list; without one the program says when there is nothing. */
  of = '';
  private list: List | undefined;

  created() {
    if (!this.of) return;
    this.visible = false;
    this.on('display', this, this.watch);
  }

  private watch() {
    const list = this.parent?.getChildByName(this.of);
    if (list instanceof List && list !== this.list) {
      this.list = list;
      list.content.on('resize', this, this.update);
    }
    // Whoever opens the view fills the list after that.
    mainTimer.callLater(this, this.update);
  }

  private update() {
    this.visible = !this.list?.array.length;
  }
}
