/** Base of frame animations: the engine advances the time, subclasses draw the frame. */

import { FrameAnimation } from '#engine';

export abstract class AniFrameBase extends FrameAnimation {
  /** Draws the frame at a share of the cycle, from 0 to 1. */
  abstract override updateFrame(progress: number): void;

  dispose() {
    this.destroy();
  }
}
