/** An attribute raised by pills, with an animated progress bar. */

import { Box, handler, type Image, Tween } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { isFull, type PillGrowth } from '#logic/entity/pills';
import { resPath } from '#logic/loader/resTypes';

const GROWS_FOR = 600;

export class RTDragAbi extends Box {
  private growth: PillGrowth = { type: 0, value: 0, max: 0 };
  /** The displayed value during the animation. */
  private shown = 0;

  /**
   * Shows a value at once. A running animation is stopped first, as it would go on overwriting
   * shown; null leaves the old content.
   */
  protected override showData(growth: PillGrowth | null) {
    if (!growth) return;
    Tween.clearAll(this);
    this.growth = growth;
    this.shown = growth.value;
    this.draw();
    this.drawSeal();
  }

  playEff(value: number) {
    // A copy, so the object handed to showData stays unchanged. The animation starts from what is
    // shown at the moment, even halfway through an earlier one.
    this.growth = { ...this.growth, value };
    Tween.clearAll(this);
    Tween.to(this, { shown: value }, GROWS_FOR, {
      update: handler(this, this.draw),
      done: handler(this, this.drawSeal),
    });
    const flash = this.getChildByName('flash')!;
    flash.alpha = 1;
    Tween.to(flash, { alpha: 0 }, GROWS_FOR);
  }

  private draw() {
    const { type, max } = this.growth;
    // Between 16 and 17 the bar still counts as 16, so the skin for a full one appears only on
    // arrival.
    const value = Math.floor(this.shown);
    const skin = isFull({ type, value, max })
      ? 'progress_suipian2$bar.png'
      : 'progress_suipian$bar.png';
    // The frame's width stands for 100%. With a max of 0 and a value of 0 the quotient is NaN,
    // which becomes 0.
    const { width } = this.getChildByName<Image>('prog')!;
    this.fillChildren({
      pill: `ui/pills/pill${type}.png`,
      labName: `${AttrKind.GetAttrName(type)}：`,
      labAttr: [value, max].map((one) => AttrKind.GetAttrShowStr(type, one)).join('/'),
      labprogress: {
        skin: resPath('uiBaseImg', skin),
        width: width * Math.min(1, value / max || 0),
      },
    });
  }
  private drawSeal() {
    this.fillChildren({ imgMax: { visible: isFull(this.growth) } });
  }
}
