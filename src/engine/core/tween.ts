/** Animates number properties of any object over time, on a given clock. */

import { type Clock, mainTimer } from './clock';
import { Ease } from './ease';
import { type Handler, handler } from './handler';
import { getOrMake } from './maps';

type Numbers = Record<string, number>;

export interface TweenOptions {
  ease?: Ease;
  /** Delay in ms; start values are read after it. */
  delay?: number;
  clock?: Clock;
  /** Called after every step. */
  update?: Handler;
  /** Called at the end, also after `complete`, but not after `clear`. */
  done?: Handler;
}

const running = new Map<object, Set<Tween>>();

export class Tween {
  private from: Numbers | undefined;
  /** The tween ends at the target's resting position, as after `from`. */
  private comesHome = false;
  private readonly goal: Numbers;
  private readonly clock: Clock;
  private readonly begin: number;

  private constructor(
    readonly target: object,
    goal: Numbers,
    private readonly ms: number,
    private readonly options: TweenOptions,
  ) {
    this.goal = { ...goal };
    this.clock = options.clock ?? mainTimer;
    this.begin = this.clock.now + (options.delay ?? 0);
    getOrMake(running, target, () => new Set()).add(this);
    this.clock.loopFrame(1, this, this.step);
  }

  /** Animates the properties from their current values to the given ones. */
  static to(target: object, goal: Numbers, ms: number, options: TweenOptions = {}): Tween {
    return new Tween(target, goal, ms, options);
  }

  /**
   * Animates the properties from the given values to their current ones. If restarted halfway, it
   * ends where the first tween would have.
   */
  static from(target: object, start: Numbers, ms: number, options: TweenOptions = {}): Tween {
    const goal: Numbers = {};
    for (const key in start) goal[key] = Tween.takeOver(target, key);
    Object.assign(target, start);
    const tween = new Tween(target, goal, ms, options);
    tween.comesHome = true;
    return tween;
  }

  /** Removes a property from the tweens that return it to rest, and returns its final value. */
  private static takeOver(target: object, key: string): number {
    let end = (target as Numbers)[key]!;
    for (const tween of running.get(target) ?? []) {
      if (!tween.comesHome) continue;
      end = tween.goal[key] ?? end;
      delete tween.goal[key];
    }
    return end;
  }

  static isMoving(target: object): boolean {
    return running.has(target);
  }

  /** Stops all tweens of the target at their current values. */
  static clearAll(target: object) {
    for (const tween of running.get(target) ?? []) tween.clear();
  }

  /** Completes all tweens of the target. Tweens started by their callbacks continue. */
  static completeAll(target: object) {
    for (const tween of [...(running.get(target) ?? [])]) tween.complete();
  }

  /** Stops at the current values without calling `done`. */
  clear() {
    this.clock.clear(this, this.step);
    const tweens = running.get(this.target);
    tweens?.delete(this);
    if (tweens?.size === 0) running.delete(this.target);
  }

  /** Jumps to the end and calls `done`; has no effect on a finished tween. */
  complete() {
    if (!running.get(this.target)?.has(this)) return;
    this.clear();
    Object.assign(this.target, this.goal);
    this.options.update?.run();
    this.options.done?.run();
  }

  private step() {
    const elapsed = this.clock.now - this.begin;
    if (elapsed < 0) return;
    if ((this.target as { destroyed?: boolean }).destroyed) return this.clear();
    const target = this.target as Numbers;
    if (!this.from) {
      this.from = {};
      for (const key in this.goal) this.from[key] = target[key]!;
    }
    if (elapsed >= this.ms) return this.complete();
    const ease = this.options.ease ?? Ease.quadOut;
    for (const key in this.goal) {
      const from = this.from[key]!;
      target[key] = ease(elapsed, from, this.goal[key]! - from, this.ms);
    }
    this.options.update?.run();
  }
}

interface Place {
  x: number;
  y: number;
}

const shaking = new WeakMap<Place, Shake>();

class Shake {
  private readonly x: number;
  private readonly y: number;
  /** Remaining amplitude, from 1 to 0. */
  left = 1;

  constructor(
    private readonly node: Place,
    private readonly reach: number | Place,
    private readonly swings: number,
  ) {
    this.x = node.x;
    this.y = node.y;
  }

  swing() {
    const { reach, left } = this;
    const to = typeof reach === 'number' ? anywhere(reach) : reach;
    // With a given direction the shake starts at its far end and oscillates; otherwise each step is
    // random.
    const share = typeof reach === 'number' ? 1 : Math.cos(this.swings * 2 * Math.PI * (1 - left));
    this.node.x = this.x + to.x * share * left;
    this.node.y = this.y + to.y * share * left;
  }

  end() {
    this.node.x = this.x;
    this.node.y = this.y;
    shaking.delete(this.node);
  }
}

function anywhere(reach: number): Place {
  return { x: (Math.random() * 2 - 1) * reach, y: (Math.random() * 2 - 1) * reach };
}

/**
 * Shakes a node with decreasing amplitude and restores its exact position: randomly within a
 * distance, or back and forth along a vector, `swings` times.
 */
export function shake(
  node: Place,
  reach: number | Place,
  ms: number,
  clock: Clock = mainTimer,
  swings = 2,
) {
  stopShake(node);
  const motion = new Shake(node, reach, swings);
  shaking.set(node, motion);
  Tween.to(motion, { left: 0 }, ms, {
    clock,
    ease: Ease.linear,
    update: handler(motion, motion.swing),
    done: handler(motion, motion.end),
  });
}

/** Restores the position of a shaking node. */
export function stopShake(node: Place) {
  const motion = shaking.get(node);
  if (motion) Tween.completeAll(motion);
}
