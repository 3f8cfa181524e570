/** Draws an effect's frames. All instances share one pack of pictures. */

import { Image } from '#engine';
import { AniPacked } from './AniPacked';

export class AniFrameUnit extends Image {
  private pack: AniPacked | undefined;
  private motion = '';

  changeMainId(id: string) {
    this.pack = AniPacked.GetAniPacked(id, this.pack);
  }
  Change(motion: string) {
    this.motion = motion;
  }

  /** Shows the frame at a share of the cycle, from 0 to 1, optionally mirrored. */
  updateFrame(progress: number, direction: number, isMirrored = false) {
    if (!this.pack || !this.motion) return;
    const frames = this.pack.GetMotionFromPack(this.motion, 'effect', direction).frms[direction];
    const frame = frames?.[Math.min(Math.floor(progress * frames.length), frames.length - 1)];
    if (frame !== this.source) this.source = frame;
    this.scaleX = isMirrored ? -1 : 1;
    this.x = isMirrored ? this.width : 0;
  }

  override destroy() {
    super.destroy();
    AniPacked.Del(this.pack);
    this.pack = undefined;
  }
}
