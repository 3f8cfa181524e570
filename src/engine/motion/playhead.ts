/**
 * Playback position of an animation. It advances with a clock, once or in a loop, also off the
 * stage.
 */

import type { Clock } from '../core/clock';
import type { Handler } from '../core/handler';

export class Playhead {
  /** Length of a cycle in ms. */
  length = 0;
  loop = false;
  isRunning = false;
  /** An animation played once has ended. */
  isOver = false;

  private _rate = 1;
  /** Time played until `since`, which is a time on the clock. */
  private played = 0;
  private since = 0;

  constructor(
    private _clock: Clock,
    /** Called when an animation played once has ended, but never within `start`. */
    private readonly ended: Handler,
  ) {}

  start(length: number, loop: boolean, from = 0) {
    this.length = length;
    this.loop = loop;
    this.played = from;
    this.since = this._clock.now;
    this.isOver = false;
    this.run(true);
  }

  pause() {
    this.settle();
    this.run(false);
  }

  resume() {
    if (this.isRunning || this.isOver) return;
    this.since = this._clock.now;
    this.run(true);
  }

  /** Jumps to the end without calling `ended`. */
  finish() {
    this.played = this.length;
    this.isOver = true;
    this.run(false);
  }

  /** Time played since the start, in ms; continues to increase in a loop. */
  get elapsed(): number {
    if (!this.isRunning) return this.played;
    const elapsed = this.played + (this._clock.now - this.since) * this._rate;
    return this.loop ? elapsed : Math.min(elapsed, this.length);
  }

  get clock(): Clock {
    return this._clock;
  }
  set clock(clock: Clock) {
    const running = this.isRunning;
    this.pause();
    this._clock = clock;
    if (running) this.resume();
  }

  get rate(): number {
    return this._rate;
  }
  set rate(rate: number) {
    this.settle();
    this._rate = rate;
    this.run(this.isRunning);
  }

  private settle() {
    this.played = this.elapsed;
    this.since = this._clock.now;
  }

  /** Starts or stops the time, and updates the timer for the end. */
  private run(running: boolean) {
    this.isRunning = running;
    if (running && !this.loop && this._rate > 0) {
      this._clock.once((this.length - this.played) / this._rate, this, this.end);
    } else {
      this._clock.clear(this, this.end);
    }
  }

  private end() {
    this.finish();
    this.ended.run();
  }
}
