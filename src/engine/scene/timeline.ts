/** Keyframe animations of a scene's nodes: `view.ani1.play(0, false)`. */

import { type Clock, mainTimer } from '../core/clock';
import { Ease } from '../core/ease';
import { Emitter } from '../core/emitter';
import { handler } from '../core/handler';
import { Playhead } from '../motion/playhead';
import type { Node } from '../node/node';
import type { Keyframe, TimelineData } from './tree';

/** An animated property of a node. */
interface Track {
  node: Record<string, unknown>;
  property: string;
  /**
   * Must not be empty and must be in ascending order of `index`: the last one determines the
   * length, and `valueAt` takes the first one beyond the current frame.
   */
  keys: readonly Keyframe[];
}

export interface TimelineEvents {
  /** Played once and ended; not emitted after `stop`. */
  stopped: [];
}

/**
 * The playhead keeps the time, while a callback in each frame writes the values for that time to
 * the nodes.
 */
export class Timeline extends Emitter<TimelineEvents> {
  private readonly head = new Playhead(mainTimer, handler(this, this.end));
  private readonly frameTime: number;
  private readonly tracks: readonly Track[];
  private readonly length: number;

  constructor(
    private readonly view: Node,
    { frameRate, nodes }: TimelineData,
    nodeOf: ReadonlyMap<number, Node>,
  ) {
    super();
    this.frameTime = 1000 / frameRate;
    this.tracks = nodes.flatMap(({ target, keyframes }) =>
      Object.entries(keyframes).map(([property, keys]) => ({
        node: nodeOf.get(target) as unknown as Track['node'],
        property,
        keys,
      })),
    );
    // The 0 covers a timeline without tracks, for which `Math.max` would return -Infinity.
    const last = Math.max(0, ...this.tracks.map(({ keys }) => keys.at(-1)!.index));
    this.length = last * this.frameTime;
  }

  /** Starts at a frame, in a loop or once, and immediately applies its values. */
  play(frame = 0, loop = true) {
    this.head.start(this.length, loop, frame * this.frameTime);
    this.clock.loopFrame(1, this, this.step);
    // Without this the nodes would keep their old values until the next frame.
    this.show();
  }

  /** Stops and keeps the current values. */
  stop() {
    this.head.pause();
    this.clock.clear(this, this.step);
  }

  get isPlaying(): boolean {
    return this.head.isRunning;
  }

  /** Defaults to real time. */
  get clock(): Clock {
    return this.head.clock;
  }
  set clock(clock: Clock) {
    // Has to come before the assignment, because `this.clock` reads the playhead's clock and the
    // callback is registered with the old one.
    this.clock.clear(this, this.step);
    this.head.clock = clock;
    if (this.isPlaying) clock.loopFrame(1, this, this.step);
  }

  private step() {
    // Off the stage the callback stays registered but writes nothing; only a destroyed view ends
    // it, without a 'stopped' event.
    if (this.view.destroyed) this.stop();
    else if (this.view.displayed && this.view.isAlive) this.show();
  }

  private end() {
    // Stopping comes before the event, so that a listener can call `play` again without being
    // cancelled here.
    this.stop();
    this.show();
    this.emit('stopped');
  }

  private show() {
    const { elapsed, loop } = this.head;
    // A length of 0 is excluded because the remainder would be NaN.
    const frame = (loop && this.length ? elapsed % this.length : elapsed) / this.frameTime;
    for (const { node, property, keys } of this.tracks) node[property] = valueAt(keys, frame);
  }
}

function valueAt(keys: readonly Keyframe[], frame: number): unknown {
  const next = keys.findIndex(({ index }) => index > frame);
  // Before the first keyframe its value already applies.
  if (next === 0) return keys[0]!.value;
  // If no keyframe lies ahead, `next` is -1: the last one is taken, `to` is undefined, and its
  // value is held.
  const from = keys.at(next < 0 ? -1 : next - 1)!;
  const to = keys[next];
  if (!to || !from.tween || typeof from.value !== 'number') return from.value;
  const ease = Ease[from.tweenMethod as keyof typeof Ease] ?? Ease.linear;
  const change = (to.value as number) - from.value;
  // For keys 0 at frame 0 and 100 at frame 10, frame 6 calls `ease(6, 0, 100, 10)`, which is 60 if
  // linear.
  return ease(frame - from.index, from.value, change, to.index - from.index);
}
