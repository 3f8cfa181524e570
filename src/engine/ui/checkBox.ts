/** Check boxes and radio buttons with a label. */

import type { PointerInput } from '../input/pointerInput';
import { Button } from './button';

const GAP = 8;

export class CheckBox extends Button {
  override toggle = true;
  override isFree = true;

  /** A boolean sets whether the box is ticked. */
  protected override showData(data: any) {
    if (typeof data === 'boolean') this.selected = data;
    else super.showData(data);
  }

  protected override arrange() {
    const { picture, caption } = this;
    if (picture) picture.y = (this.height - picture.height) / 2;
    if (!caption) return;
    caption.align = 'left';
    caption.pos(this.textX, (this.height - caption.height) / 2);
  }

  protected override measureWidth(): number {
    return this.textX + (this.caption?.textWidth ?? 0);
  }
  protected override measureHeight(): number {
    return Math.max(this.picture?.height ?? 0, this.caption?.textHeight ?? 0);
  }

  private get textX(): number {
    return this.picture && this.caption ? this.picture.width + GAP : (this.picture?.width ?? 0);
  }
}

/** One of several options: a click selects it but never deselects it. */
export class Radio extends CheckBox {
  override toggle = false;

  protected override clicked(input: PointerInput) {
    this.selected = true;
    super.clicked(input);
  }
}
