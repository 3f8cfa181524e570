/** A scrollable container. Children are added to its `content`. */

import type { Node } from '../node/node';
import { ScrollBox } from './scrollBox';

export class Panel extends ScrollBox {
  /** Updates the scroll range. Only needed if children were moved without the panel noticing. */
  refresh() {
    const { content } = this;
    content.width = this.hasSetWidth && !this.scrollsAcross ? this.width : Number.NaN;
    content.height = this.hasSetHeight && !this.scrollsDown ? this.height : Number.NaN;
    this.fitBars();
  }

  scrollTo(x = 0, y = 0) {
    if (this.scrollsAcross) this.hScrollBar.value = x;
    if (this.scrollsDown) this.vScrollBar.value = y;
  }

  protected override sizeChanged() {
    this.refresh();
  }

  // ---- children are those of the content -------------------------------------------------------

  override get children(): readonly Node[] {
    return this.content.children;
  }

  override addChildAt<T extends Node>(child: T, index: number): T {
    return this.content.addChildAt(child, index);
  }

  override removeChild(child: Node) {
    if (child.parent === this) super.removeChild(child);
    else this.content.removeChild(child);
  }

  override childIndex(child: Node): number {
    return this.content.childIndex(child);
  }

  override swapChildren(one: Node, other: Node) {
    this.content.swapChildren(one, other);
  }

  override getChildByName<T extends Node = Node>(name: string): T | undefined {
    return this.content.getChildByName<T>(name);
  }
}
