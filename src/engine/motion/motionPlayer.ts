/** What skeletons and frame animations have in common: a motion that runs on a clock and tells when it comes round or ends. */

import { type Clock, combatTimer } from '../core/clock';
import { handler } from '../core/handler';
import { Node } from '../node/node';
import { Playhead } from './playhead';

declare module '../node/node' {
  interface NodeEvents {
    /** A looping motion has come round; told while the node is on the stage. */
    cycle: [];
    /** A motion played once has ended: told exactly once, even if nothing could be shown. */
    stopped: [];
  }
}

export abstract class MotionPlayer extends Node {
  protected readonly head = new Playhead(combatTimer, handler(this, this.ended));
  /** Rounds of a loop that have been told of. */
  private rounds = 0;

  pause() {
    this.head.pause();
  }

  resume() {
    this.head.resume();
  }

  get isPlaying(): boolean {
    return this.head.isRunning;
  }

  /** Speed of the motion: 2 is twice as fast. */
  get rate(): number {
    return this.head.rate;
  }
  set rate(rate: number) {
    this.head.rate = rate;
  }

  /** The clock on which the motion runs. */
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

  /** Shows the motion after so many ms of its round. */
  protected abstract draw(elapsed: number): void;

  /** Begins a round of so many ms, entered at `from`. */
  protected begin(length: number, loop: boolean, from = 0) {
    this.rounds = 0;
    this.head.start(length, loop, from);
  }

  /** A motion played once has come to its end. */
  protected ended() {
    this.emit('stopped');
  }

  protected override get keepsPaint(): boolean {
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
    const rounds = loop && length ? Math.floor(elapsed / length) : 0;
    if (rounds <= this.rounds) return;
    this.rounds = rounds;
    this.emit('cycle');
  }
}
