/** Frame-by-frame animation: shows all `frames` within `cycleTime`. */

import { Sprite } from 'pixi.js';
import { type Picture, textureOf } from '../load/picture';
import { MotionPlayer } from './motionPlayer';

export class FrameAnimation extends MotionPlayer {
  /** The pictures of a cycle, such as those of an atlas: `[...atlas.frames.values()]`. */
  frames: readonly Picture[] = [];
  /** Length of a cycle in ms. */
  cycleTime = 1000;

  private sprite: Sprite | undefined = undefined;

  play(loop = true) {
    this.begin(this.cycleTime, loop);
  }

  stop() {
    this.head.pause();
  }

  /** Shows the picture at a fraction of the cycle, from 0 to 1. */
  updateFrame(progress: number) {
    const frame =
      this.frames[Math.min(Math.floor(progress * this.frames.length), this.frames.length - 1)];
    if (!frame || !this.displayObject) return;
    this.sprite ??= this.addSprite();
    this.sprite.texture = textureOf(frame);
  }

  protected override draw(elapsed: number) {
    const { length, loop } = this.head;
    if (length) this.updateFrame(loop ? (elapsed % length) / length : elapsed / length);
  }

  private addSprite(): Sprite {
    this.ownDisplayObjects = 1;
    return this.displayObject!.addChildAt(new Sprite(), 0);
  }
}
