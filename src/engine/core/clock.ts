/** Timers driven by the frame loop, on a clock that can be slowed down or paused. */

import { callSafely, type Method } from './errors';
import { getOrMake } from './maps';

/** Longest time step per frame, in ms, so that the clock doesn't race to catch up after a pause. */
const MAX_STEP_MS = 1000;
/** Limits how often deferred calls may defer further calls within one frame. */
const MAX_DEFERRED_ROUNDS = 10;

interface Timer {
  list: 'timed' | 'framed' | 'later';
  owner: unknown;
  method: Method;
  args: readonly unknown[];
  /** Time in ms, or frame number, of the next call. */
  due: number;
  /** Interval in ms or frames; 0 for a single call. */
  every: number;
  /**
   * Start and number of calls: the next one is computed from both, as adding up intervals would
   * drift.
   */
  armedAt: number;
  calls: number;
  /** Creation order, which breaks ties between timers due at the same time. */
  order: number;
  cancelled: boolean;
}

export class Clock {
  /** Elapsed time in ms. */
  now = 0;
  /** Elapsed time of the current frame, in ms. */
  delta = 0;
  frame = 0;
  /** Speed: 1 is real time, 0 is paused. */
  scale = 1;

  /** Remaining time of `hold`, in ms. */
  private held = 0;
  private made = 0;
  private advancing = false;
  private readonly byOwner = new Map<unknown, Map<Method, Timer[]>>();
  private readonly timed: Timer[] = [];
  private framed: Timer[] = [];
  private later: Timer[] = [];

  /**
   * Calls the method once after `ms`. Replaces the timer with the same owner and method, unless
   * `keep` is set.
   */
  once(ms: number, owner: unknown, method: Method, args: readonly unknown[] = [], keep = false) {
    this.arm('timed', ms, 0, owner, method, args, keep);
  }

  /** Calls the method every `ms` and catches up after a long frame. */
  loop(ms: number, owner: unknown, method: Method, args: readonly unknown[] = [], keep = false) {
    const every = Math.max(ms, 1);
    this.arm('timed', every, every, owner, method, args, keep);
  }

  /** Calls the method in a later frame, by default the next one. */
  onceFrame(owner: unknown, method: Method, args: readonly unknown[] = [], frames = 1) {
    this.arm('framed', frames, 0, owner, method, args, false);
  }

  /** Calls the method every `frames` frames. */
  loopFrame(frames: number, owner: unknown, method: Method, args: readonly unknown[] = []) {
    this.arm('framed', frames, Math.max(frames, 1), owner, method, args, false);
  }

  /** Calls the method once at the end of this frame, however often it is requested until then. */
  callLater(owner: unknown, method: Method, args: readonly unknown[] = []) {
    const waiting = this.deferred(owner, method);
    if (waiting) waiting.args = args;
    else this.arm('later', 0, 0, owner, method, args, true);
  }

  has(owner: unknown, method: Method): boolean {
    return !!this.byOwner.get(owner)?.has(method);
  }

  clear(owner: unknown, method: Method) {
    const methods = this.byOwner.get(owner);
    for (const timer of methods?.get(method) ?? []) timer.cancelled = true;
    methods?.delete(method);
    if (methods?.size === 0) this.byOwner.delete(owner);
  }

  clearAll(owner: unknown) {
    for (const timers of this.byOwner.get(owner)?.values() ?? []) {
      for (const timer of timers) timer.cancelled = true;
    }
    this.byOwner.delete(owner);
  }

  /** Pauses the clock for `ms` of its own time, which doesn't pass while `scale` is 0. */
  hold(ms: number) {
    this.held = Math.max(this.held, ms);
  }

  /** Advances the clock by `ms` of real time and runs all timers that are due, in order. */
  advance(ms: number) {
    const passed = Math.min(ms, MAX_STEP_MS) * this.scale;
    const held = Math.min(this.held, passed);
    this.held -= held;
    this.delta = passed - held;
    this.now += this.delta;
    this.frame++;
    this.advancing = true;
    this.runTimed();
    this.runFramed();
    this.advancing = false;
  }

  /** Runs the calls deferred to the end of the frame, and those that they defer in turn. */
  endFrame() {
    for (let round = 0; this.later.length && round < MAX_DEFERRED_ROUNDS; round++) {
      const due = this.later;
      this.later = [];
      for (const timer of due) if (!timer.cancelled) this.run(timer);
    }
  }

  private deferred(owner: unknown, method: Method): Timer | undefined {
    return this.byOwner
      .get(owner)
      ?.get(method)
      ?.find((timer) => timer.list === 'later');
  }

  private arm(
    list: Timer['list'],
    wait: number,
    every: number,
    owner: unknown,
    method: Method,
    args: readonly unknown[],
    keep: boolean,
  ) {
    if (!keep) this.clear(owner, method);
    // A timer started by another timer with no delay runs in the next frame; it could block this
    // one forever.
    const soonest = this.advancing ? 0.01 : 0;
    const armedAt = list === 'timed' ? this.now : this.frame;
    const timer: Timer = {
      list,
      owner,
      method,
      args,
      due: armedAt + (list === 'timed' ? Math.max(wait, soonest) : wait),
      every,
      armedAt,
      calls: 1,
      order: this.made++,
      cancelled: false,
    };
    const methods = getOrMake(this.byOwner, owner, () => new Map<Method, Timer[]>());
    getOrMake(methods, method, () => []).push(timer);
    if (list === 'timed') push(this.timed, timer);
    else this[list].push(timer);
  }

  private runTimed() {
    const until = this.now;
    while (this.timed.length && (this.timed[0]!.cancelled || this.timed[0]!.due <= until)) {
      const timer = pop(this.timed);
      if (timer.cancelled) continue;
      if (timer.every) {
        timer.due = timer.armedAt + ++timer.calls * timer.every;
        push(this.timed, timer);
      }
      this.run(timer);
    }
  }

  private runFramed() {
    const due = this.framed.filter((timer) => timer.due <= this.frame);
    for (const timer of due) {
      if (timer.cancelled) continue;
      timer.due += timer.every;
      this.run(timer);
    }
    if (due.length) this.framed = this.framed.filter((timer) => !timer.cancelled);
  }

  private run(timer: Timer) {
    if (!timer.every) this.forget(timer);
    callSafely(timer.owner, timer.method, timer.args);
  }

  private forget(timer: Timer) {
    timer.cancelled = true;
    const methods = this.byOwner.get(timer.owner);
    const left = methods?.get(timer.method)?.filter((other) => other !== timer);
    if (left?.length) methods!.set(timer.method, left);
    else methods?.delete(timer.method);
    if (methods?.size === 0) this.byOwner.delete(timer.owner);
  }
}

/** Real time, for everything that the fight speed must not affect: interface, loading. */
export const mainTimer = new Clock();

/** Fight time: `scale` is the fight speed, 0 while the fight is paused. */
export const combatTimer = new Clock();

/**
 * Of timers due at the same time, loops run first, so that a one-shot follows the last tick before
 * it.
 */
function before(a: Timer, b: Timer): boolean {
  if (a.due !== b.due) return a.due < b.due;
  if (!a.every !== !b.every) return !!a.every;
  return a.order < b.order;
}

// A binary heap with the next due timer at the root.

function push(heap: Timer[], timer: Timer) {
  let index = heap.length;
  while (index > 0) {
    const parent = (index - 1) >> 1;
    if (!before(timer, heap[parent]!)) break;
    heap[index] = heap[parent]!;
    index = parent;
  }
  heap[index] = timer;
}

function pop(heap: Timer[]): Timer {
  const first = heap[0]!;
  const last = heap.pop()!;
  if (!heap.length) return first;
  let index = 0;
  for (;;) {
    let child = index * 2 + 1;
    if (child >= heap.length) break;
    if (child + 1 < heap.length && before(heap[child + 1]!, heap[child]!)) child++;
    if (!before(heap[child]!, last)) break;
    heap[index] = heap[child]!;
    index = child;
  }
  heap[index] = last;
  return first;
}
