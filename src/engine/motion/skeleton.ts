/** Plays skeletal animations: figures and effects. */

import { mainTimer } from '../core/clock';
import { type Picture, usePicture } from '../load/picture';
import { stage } from '../node/stage';
import { MotionPlayer } from './motionPlayer';
import type { Section, SkeletonInstance } from './skeletonInstance';
import type { SkeletonTemplate } from './template';

/** How long an animation played once waits for its file before it counts as ended, in ms. */
const LOAD_TIMEOUT_MS = 2000;

export class Skeleton extends MotionPlayer {
  /** Frames in which an instance was last created, and last had to be postponed. */
  private static madeIn = -1;
  private static waitedIn = -1;

  static {
    // A page isn't drawn before its figures exist.
    stage.preparations.add(() => Skeleton.waitedIn !== mainTimer.frame);
  }

  /** The current or last animation; empty after `stop`. */
  motion = '';
  loop = false;
  /** Duration of the cross-fade to the next animation in ms; 0 switches immediately. */
  crossing = 0;
  /**
   * Maximum extent from the node's position in screen pixels. If set, the skeleton pauses while it
   * is outside the viewport.
   */
  reach: number | undefined = undefined;

  /** The file's texture while on the stage, which keeps it from being freed. */
  private used: Picture | undefined = undefined;
  private instance: SkeletonInstance | undefined = undefined;
  private section: Section | undefined = undefined;
  private start = 0;
  private end = 0;
  private fresh = true;

  constructor(private _template?: SkeletonTemplate) {
    super();
  }

  /** The file to play. An animation requested before it was loaded starts with it. */
  get template(): SkeletonTemplate | undefined {
    return this._template;
  }
  set template(template: SkeletonTemplate | undefined) {
    if (template === this._template) return;
    const { isRunning, isOver } = this.head;
    this._template = template;
    this.usePicture();
    this.destroyInstance();
    if (!this.motion) return;
    this.enter();
    if (isOver) this.head.finish();
    else if (!isRunning) this.head.pause();
  }

  /** Reports that there is no file, so that an animation played once ends immediately. */
  giveUp() {
    if (!this._template && this.isPlaying && !this.loop) this.begin(0, false);
  }

  /**
   * Plays an animation from `start` to `end`, in ms; 0 means its own end. For a loop without `end`,
   * `start` only applies to the first cycle. Without `force`, the same animation continues if it is
   * already playing. `fresh` resets everything that the last animation changed and this one
   * doesn't. Unknown names play the file's first animation.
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

  /** Stops at the current pose without emitting "stopped". */
  stop() {
    this.head.pause();
    this.motion = '';
  }

  override resume() {
    if (this.motion) super.resume();
  }

  /** Position within the animation, in ms. */
  get time(): number {
    if (!this.section) return 0;
    const { start, length, loop } = this.section;
    const { elapsed } = this.head;
    return start + (loop ? elapsed % length : elapsed);
  }

  override destroy() {
    super.destroy();
    this.destroyInstance();
  }

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    this.usePicture();
  }

  private usePicture() {
    this.used = usePicture(this.displayed ? this._template?.picture : undefined, this.used);
  }

  protected override draw(elapsed: number) {
    if (!this.section || this.isOutsideViewport) return;
    if (!this.instance && !this.mayCreateInstance()) return;
    this.instance ??= this.createInstance(this._template!, this.section);
    this.instance.pose(elapsed);
  }

  /** Creates at most one instance per frame, or more if there is time. */
  private mayCreateInstance(): boolean {
    const { frame } = mainTimer;
    if (Skeleton.madeIn === frame && stage.isLate) {
      Skeleton.waitedIn = frame;
      return false;
    }
    Skeleton.madeIn = frame;
    return true;
  }

  /** Based on the position in the last rendered frame. */
  private get isOutsideViewport(): boolean {
    const { reach, displayObject } = this;
    if (reach === undefined || !displayObject) return false;
    const { tx, ty } = displayObject.worldTransform;
    return tx < -reach || ty < -reach || tx > stage.width + reach || ty > stage.height + reach;
  }

  private enter() {
    this.section = this._template && this.sectionOf(this._template);
    const { length, from } = this.section ?? { length: LOAD_TIMEOUT_MS, from: 0 };
    this.begin(length, this.loop, from);
    if (this.section) this.instance?.play(this.section, this.fresh, this.crossing);
  }

  private sectionOf(template: SkeletonTemplate): Section {
    const { loop, start, end } = this;
    const motion = template.nearest(this.motion);
    const length = template.lengthOf(motion);
    if (loop && !end) return { motion, loop, start: 0, length, from: start % length };
    return { motion, loop, start, length: Math.max(0, (end || length) - start), from: 0 };
  }

  private createInstance(template: SkeletonTemplate, section: Section): SkeletonInstance {
    const instance = template.build();
    instance.play(section, true);
    this.displayObject!.addChildAt(instance.display, 0);
    this.ownDisplayObjects = 1;
    return instance;
  }

  private destroyInstance() {
    this.instance?.destroy();
    this.instance = undefined;
    this.ownDisplayObjects = 0;
  }
}
