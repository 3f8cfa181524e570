/** A list whose cells appear one after the other when it is first filled. */

import { Tray } from '#customUI/Tray';
import { mainTimer } from '#engine';

export class RTDelayShowList<Row = any, Entry = Row> extends Tray<Row, Entry> {
  /** Delay between two cells, in ms. */
  itemDelayTime = 22;
  /** Hides the cells before they appear again; otherwise they show the old entries until then. */
  hideItemWhenReset = true;
  /**
   * All cells have appeared, and new entries are shown immediately. Set it to false to repeat the
   * animation.
   */
  rendered = false;
  renderedItem = 0;

  private next = 0;
  /** Before the first fill the cells are empty, so they are always hidden. */
  private wasFilled = false;

  /** Returns the remaining time until all cells have appeared, in ms. */
  remainedRenderTimer(): number {
    return Math.max(0, this.cells.length - this.renderedItem) * this.itemDelayTime;
  }

  protected override renderItems(from = 0, to = 0) {
    mainTimer.clear(this, this.showNext);
    if (this.rendered) {
      super.renderItems(from, to);
      return;
    }
    this.showPlaces();
    if (!this.cells.length) return;
    if (this.hideItemWhenReset || !this.wasFilled) {
      for (const cell of this.cells) cell.visible = false;
    }
    this.next = 0;
    this.renderedItem = 0;
    mainTimer.loop(this.itemDelayTime, this, this.showNext);
    this.showNext();
  }

  private showNext() {
    const index = this.startIndex + this.next;
    this.renderedItem = index;
    this.renderItem(this.cells[this.next]!, index);
    this.next++;
    if (this.next < this.cells.length) return;
    this.rendered = true;
    this.wasFilled = true;
    mainTimer.clear(this, this.showNext);
  }

  /** Scrolling shows all cells immediately. */
  protected override indexOfRow(line: number): number {
    const index = super.indexOfRow(line);
    if (index > 0 && !this.rendered) {
      this.rendered = true;
      mainTimer.callLater(this, this.renderItems);
    }
    return index;
  }
}
