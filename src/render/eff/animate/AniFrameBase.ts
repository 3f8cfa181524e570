/** The base of what runs through frames: the engine moves it on, and it says what that looks like. */

import { FrameAnimation } from '#engine';

export abstract class AniFrameBase extends FrameAnimation {
  /** Shows the part of a round that has gone by, from 0 to 1. */
  abstract override updateFrame(progress: number): void;

  dispose() {
    this.destroy();
  }
}
