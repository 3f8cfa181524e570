/** Pictures: nine-slice, colours, clipping, timelines, dragging. */

import type { PointerInput } from '#engine';
import { view } from '#views';

/**
 * The rectangle spans x 55 to 575 and y 786 to 946, and bounds the drag in take.
 */
const AREA = { x: 55, y: 786, width: 520, height: 160 };

export class Pictures extends view('demo/pictures') {
  override created() {
    super.created();
    this.clipped.clip = { x: 60, y: 60, radius: 56 };
    this.btnPlay.on('click', this, this.play);
    this.on('display', this, this.play);
    // The caller is ani2 itself, so stop runs on the timeline and not on the page.
    this.on('undisplay', this.ani2, this.ani2.stop);
    this.imgHero.on('press', this, this.take);
  }

  private play() {
    this.ani1.play(0, false);
    this.ani2.play();
  }

  private take(input: PointerInput) {
    input.drag(this.imgHero, { area: AREA, inertia: true, elastic: 60 });
  }
}
