/** Plays the motions of a skeleton: figures and effects. */

import { type Clock, combatTimer } from '../core/clock';
import { handler } from '../core/handler';
import { Node } from '../node/node';
import type { Body, Round } from './body';
import { Playhead } from './playhead';
import type { SkeletonTemplate } from './template';

declare module '../node/node' {
  interface NodeEvents {
    /** A looping motion has come round. */
    cycle: [];
    /** A motion played once has ended: told exactly once, even if nothing could be shown. */
    stopped: [];
  }
}

/** So long a motion played once waits for its file before it counts as ended, in ms. */
const PATIENCE = 2000;

export class Skeleton extends Node {
  /** The motion under way or played last; none after `stop`. */
  motion = '';
  loop = false;

  private readonly head = new Playhead(combatTimer, handler(this, this.emit, ['stopped']));
  private body: Body | undefined;
  private round: Round | undefined;
  private start = 0;
  private end = 0;
  private fresh = true;
  /** Rounds of a loop that have been told of. */
  private rounds = 0;

  constructor(private _template?: SkeletonTemplate) {
    super();
  }

  /** The file to play. A motion that was asked for before it came begins with it. */
  get template(): SkeletonTemplate | undefined {
    return this._template;
  }
  set template(template: SkeletonTemplate | undefined) {
    if (template === this._template) return;
    const { isRunning, isOver } = this.head;
    this._template = template;
    this.dropBody();
    if (!this.motion) return;
    this.begin();
    if (isOver) this.head.finish();
    else if (!isRunning) this.head.pause();
  }

  /** Tells that there is no file: a motion played once then ends at once. */
  giveUp() {
    if (!this._template && this.isPlaying && !this.loop) this.head.start(0, false);
  }

  /**
   * Plays a motion from `start` to `end`, in ms; 0 is its own end. A loop without an `end` is only entered at `start`.
   * Without `force`, the same motion under way goes on undisturbed. `fresh` puts back what the motion before changed
   * and this one leaves alone. A name that the file does not know plays the file's first motion.
   */
  play(motion: string, loop = true, force = true, start = 0, end = 0, fresh = true) {
    if (!force && this.isPlaying && motion === this.motion && loop === this.loop) return;
    this.motion = motion;
    this.loop = loop;
    this.start = start;
    this.end = end;
    this.fresh = fresh;
    this.begin();
  }

  /** Ends the motion where it is; nobody is told. */
  stop() {
    this.head.pause();
    this.motion = '';
  }

  pause() {
    this.head.pause();
  }

  resume() {
    if (this.motion) this.head.resume();
  }

  get isPlaying(): boolean {
    return this.head.isRunning;
  }

  /** Where in the motion it stands, in ms. */
  get time(): number {
    if (!this.round) return 0;
    const { start, length, loop } = this.round;
    const { elapsed } = this.head;
    return start + (loop ? elapsed % length : elapsed);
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
    this.head.clock.clear(this, this.draw);
    this.head.clock = clock;
    if (this.displayed) clock.loopFrame(1, this, this.draw);
  }

  override destroy() {
    this.stop();
    super.destroy();
    this.dropBody();
  }

  protected override displayChanged(displayed: boolean) {
    if (displayed) {
      this.head.clock.loopFrame(1, this, this.draw);
      this.draw();
    } else {
      this.head.clock.clear(this, this.draw);
    }
  }

  private begin() {
    this.round = this._template && this.roundOf(this._template);
    const { length, from } = this.round ?? { length: PATIENCE, from: 0 };
    this.head.start(length, this.loop, from);
    this.rounds = 0;
    if (this.round) this.body?.play(this.round, this.fresh);
  }

  private roundOf(template: SkeletonTemplate): Round {
    const { loop, start, end } = this;
    const motion = template.nearest(this.motion);
    const length = template.lengthOf(motion);
    if (loop && !end) return { motion, loop, start: 0, length, from: start % length };
    return { motion, loop, start, length: Math.max(0, (end || length) - start), from: 0 };
  }

  /** Runs in every frame while the node is on the stage. */
  private draw() {
    if (!this.round) return;
    const { elapsed } = this.head;
    if (this.isSeen()) {
      this.body ??= this.makeBody(this._template!, this.round);
      this.body.pose(elapsed);
    }
    const rounds = this.loop ? Math.floor(elapsed / this.round.length) : 0;
    if (rounds <= this.rounds) return;
    this.rounds = rounds;
    this.emit('cycle');
  }

  private isSeen(): boolean {
    let node: Node | null = this;
    while (node?.visible) node = node.parent;
    return !node;
  }

  private makeBody(template: SkeletonTemplate, round: Round): Body {
    const body = template.build();
    body.play(round, true);
    this.paint!.addChildAt(body.display, 0);
    this.paintBase = 1;
    return body;
  }

  private dropBody() {
    this.body?.destroy();
    this.body = undefined;
    this.paintBase = 0;
  }
}
