/** Where a motion stands: its time runs on a clock, once or in a loop, whether anyone looks or not. */

import type { Clock } from '../core/clock';
import type { Handler } from '../core/handler';

export class Playhead {
  /** Length of a round in ms. */
  length = 0;
  loop = false;
  isRunning = false;
  /** A motion played once has come to its end. */
  isOver = false;

  private _rate = 1;
  /** Time played until `since`, a moment on the clock. */
  private played = 0;
  private since = 0;

  constructor(
    private _clock: Clock,
    /** Called when a motion that plays once has ended, never in the call that started it. */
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

  /** Holds the time where it is. */
  pause() {
    this.settle();
    this.run(false);
  }

  resume() {
    if (this.isRunning || this.isOver) return;
    this.since = this._clock.now;
    this.run(true);
  }

  /** Goes to the end without the call that tells of it. */
  finish() {
    this.played = this.length;
    this.isOver = true;
    this.run(false);
  }

  /** Time played since the start, in ms; in a loop it goes on counting. */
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

  /** Speed of the motion on its clock. */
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

  /** Starts or holds the time, and keeps the timer for the end in step with it. */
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
