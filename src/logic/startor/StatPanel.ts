/** Debug panel with frame rate and longest frame time. */

import { Label, mainTimer, stage } from '#engine';

export class StatPanel extends Label {
  private frames = 0;
  private longest = 0;

  created() {
    this.zOrder = Number.MAX_SAFE_INTEGER;
    this.pos(8, 8);
    this.fontSize = 18;
    this.color = '#b7f718';
    this.stroke = 3;
    stage.addChild(this);
    stage.on('frame', this, this.count);
    mainTimer.loop(1000, this, this.tell);
  }

  private count(ms: number) {
    this.frames++;
    this.longest = Math.max(this.longest, ms);
  }

  /**
   * Runs once a second, so the frames counted since the last run are the frame rate. Both counters
   * then restart: 60 frames, the longest taking 16.7 ms, give "60 fps, 17 ms".
   */
  private tell() {
    this.text = `${this.frames} fps, ${Math.round(this.longest)} ms`;
    this.frames = this.longest = 0;
  }
}
