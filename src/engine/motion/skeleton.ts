/** Plays the motions of a skeleton file: figures and effects. */

import { mainTimer } from '../core/clock';
import { type Picture, usePicture } from '../load/picture';
import { stage } from '../node/stage';
import { MotionPlayer } from './motionPlayer';
import type { Round, SkeletonInstance } from './skeletonInstance';
import type { SkeletonTemplate } from './template';

/** So long a motion played once waits for its file before it counts as ended, in ms. */
const PATIENCE = 2000;

export class Skeleton extends MotionPlayer {
  /** The frame in which the last body was made, and the one in which another had to wait. */
  private static madeIn = -1;
  private static waitedIn = -1;

  static {
    // Nobody sees a page before its figures.
    stage.preparations.add(() => Skeleton.waitedIn !== mainTimer.frame);
  }

  /** The motion under way or played last; none after `stop`. */
  motion = '';
  loop = false;
  /** In so many ms the pose goes over into that of the next motion; 0 jumps there. */
  crossing = 0;
  /** How far it draws from its place at most, in the screen's pixels; with that it rests while it is out of sight. */
  reach: number | undefined = undefined;

  /** The file's picture while it is on the stage: it isn't freed under the body that shows it. */
  private used: Picture | undefined = undefined;
  private body: SkeletonInstance | undefined = undefined;
  private round: Round | undefined = undefined;
  private start = 0;
  private end = 0;
  private fresh = true;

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
    this.usePicture();
    this.dropBody();
    if (!this.motion) return;
    this.enter();
    if (isOver) this.head.finish();
    else if (!isRunning) this.head.pause();
  }

  /** Tells that there is no file: a motion played once then ends at once. */
  giveUp() {
    if (!this._template && this.isPlaying && !this.loop) this.begin(0, false);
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
    this.enter();
  }

  /** Ends the motion where it is; nobody is told. */
  stop() {
    this.head.pause();
    this.motion = '';
  }

  override resume() {
    if (this.motion) super.resume();
  }

  /** Where in the motion it stands, in ms. */
  get time(): number {
    if (!this.round) return 0;
    const { start, length, loop } = this.round;
    const { elapsed } = this.head;
    return start + (loop ? elapsed % length : elapsed);
  }

  override destroy() {
    super.destroy();
    this.dropBody();
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    this.usePicture();
  }

  private usePicture() {
    this.used = usePicture(this.displayed ? this._template?.picture : undefined, this.used);
  }

  protected override draw(elapsed: number) {
    if (!this.round || this.isOutOfSight) return;
    if (!this.body && !this.mayMakeBody()) return;
    this.body ??= this.makeBody(this._template!, this.round);
    this.body.pose(elapsed);
  }

  /** Each frame makes one; of many that come at once, as many as it has time for. */
  private mayMakeBody(): boolean {
    const { frame } = mainTimer;
    if (Skeleton.madeIn === frame && stage.isLate) {
      Skeleton.waitedIn = frame;
      return false;
    }
    Skeleton.madeIn = frame;
    return true;
  }

  /** By where it was in the last picture. */
  private get isOutOfSight(): boolean {
    const { reach, displayObject: paint } = this;
    if (reach === undefined || !paint) return false;
    const { tx, ty } = paint.worldTransform;
    return tx < -reach || ty < -reach || tx > stage.width + reach || ty > stage.height + reach;
  }

  private enter() {
    this.round = this._template && this.roundOf(this._template);
    const { length, from } = this.round ?? { length: PATIENCE, from: 0 };
    this.begin(length, this.loop, from);
    if (this.round) this.body?.play(this.round, this.fresh, this.crossing);
  }

  private roundOf(template: SkeletonTemplate): Round {
    const { loop, start, end } = this;
    const motion = template.nearest(this.motion);
    const length = template.lengthOf(motion);
    if (loop && !end) return { motion, loop, start: 0, length, from: start % length };
    return { motion, loop, start, length: Math.max(0, (end || length) - start), from: 0 };
  }

  private makeBody(template: SkeletonTemplate, round: Round): SkeletonInstance {
    const body = template.build();
    body.play(round, true);
    this.displayObject!.addChildAt(body.display, 0);
    this.paintBase = 1;
    return body;
  }

  private dropBody() {
    this.body?.destroy();
    this.body = undefined;
    this.paintBase = 0;
  }
}
