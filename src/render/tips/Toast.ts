/** A floating message that disappears after a moment. */

import { Box, Ease, type Handler, handler, Image, Label, mainTimer, Tween } from '#engine';

/** Longer messages wrap. */
const MAX_WIDTH = 520;
const SIDE = 104;
const ABOVE = 17;
/** Display time in ms: base, plus time per character. */
const STAY = 1300;
/**
 * A message of 20 characters stays for 1300 + 20 * 50 = 2300 ms.
 */
const STAY_PER_SIGN = 50;

export class Toast extends Box {
  private move: Tween | undefined;

  constructor(
    readonly text: string,
    /** Called when the time is over. */
    private readonly over: Handler<[Toast]>,
  ) {
    super();
  }

  created() {
    const label = new Label(this.text);
    label.fontSize = 26;
    label.color = '#fff5e3';
    label.stroke = 3;
    label.strokeColor = '#15131a';
    label.leading = 8;
    label.align = 'center';
    // The width is set only beyond the limit, so a short message keeps its natural width.
    if (label.width > MAX_WIDTH) {
      label.width = MAX_WIDTH;
      label.wordWrap = true;
    }
    label.pos(SIDE, ABOVE);
    // Has to follow the wrapping, which decides the label's height. A label at the full 520 makes
    // the box 520 + 2 * 104 = 728 wide.
    this.size(label.width + 2 * SIDE, label.height + 2 * ABOVE);

    const band = this.addChild(new Image('ui/baseImg/toast.png'));
    band.sizeGrid = '8,150,8,150';
    band.size(this.width, this.height);
    this.addChild(label);
    this.anchorX = this.anchorY = 0.5;
    this.centerX = 0;
    this.mouseEnabled = false;
    Tween.from(this, { alpha: 0 }, 120);
    this.stay();
  }

  /** Restarts the time. */
  stay() {
    this.scale(0.85);
    Tween.to(this, { scaleX: 1, scaleY: 1 }, 180, { ease: Ease.backOut });
    mainTimer.once(STAY + STAY_PER_SIGN * this.text.length, this, this.end);
  }

  moveTo(y: number) {
    // Stops the earlier slide, or two tweens would set `y` at the same time.
    this.move?.clear();
    this.move = Tween.to(this, { y }, 160);
  }

  leave() {
    // Without this, a toast sent away early would still report to `over` during or after its fade.
    mainTimer.clear(this, this.end);
    Tween.to(this, { alpha: 0 }, 220, { done: handler(this, this.destroy) });
  }

  /**
   * Only reports that the time is over; the toast stays until `leave` is called.
   */
  private end() {
    this.over.run(this);
  }
}
