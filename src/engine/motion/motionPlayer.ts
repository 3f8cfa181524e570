/**
 * Base class of skeletons and frame animations: plays on a clock and emits events at the end of
 * each cycle.
 */

import { type Clock, combatTimer } from '../core/clock';
import { handler } from '../core/handler';
import { Node } from '../node/node';
import { Playhead } from './playhead';

declare module '../node/node' {
  interface NodeEvents {
    /** A looping animation has completed a cycle; emitted only on the stage. */
    cycle: [];
    /** An animation played once has ended. Emitted exactly once, even if nothing could be shown. */
    stopped: [];
  }
}

export abstract class MotionPlayer extends Node {
  protected readonly head = new Playhead(combatTimer, handler(this, this.ended));
  /** Number of cycles already emitted. */
  private cycles = 0;

  pause() {
    this.head.pause();
  }

  resume() {
    this.head.resume();
  }

  get isPlaying(): boolean {
    return this.head.isRunning;
  }

  /** Playback speed: 2 is twice as fast. */
  get rate(): number {
    return this.head.rate;
  }
  set rate(rate: number) {
    this.head.rate = rate;
  }

  get clock(): Clock {
    return this.head.clock;
  }
  set clock(clock: Clock) {
    this.head.clock.clear(this, this.step);
    this.head.clock = clock;
    if (this.displayed) clock.loopFrame(1, this, this.step);
  }

  override destroy() {
    this.head.pause();
    super.destroy();
  }

  /** Renders the animation at `elapsed` ms of its cycle. */
  protected abstract draw(elapsed: number): void;

  /** Starts a cycle of `length` ms, entered at `from`. */
  protected begin(length: number, loop: boolean, from = 0) {
    this.cycles = 0;
    this.head.start(length, loop, from);
  }

  /** Called when an animation played once has ended. */
  protected ended() {
    this.emit('stopped');
  }

  protected override get keepsDisplayObject(): boolean {
    return true;
  }

  protected override displayChanged(displayed: boolean) {
    const { clock } = this.head;
    if (displayed) clock.loopFrame(1, this, this.step);
    else clock.clear(this, this.step);
  }

  private step() {
    const { elapsed, length, loop } = this.head;
    if (this.isAlive) this.draw(elapsed);
    const cycles = loop && length ? Math.floor(elapsed / length) : 0;
    if (cycles <= this.cycles) return;
    this.cycles = cycles;
    this.emit('cycle');
  }
}
