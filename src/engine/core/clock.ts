/** Timers that run on the frame loop, on a clock whose speed can be changed or stopped. */

import { callSafely, type Method } from './errors';
import { getOrMake } from './maps';

/** The longest step that a clock takes at once, in ms: after a pause it goes on, it does not race. */
const LONGEST_STEP = 1000;
/** How often the end of a frame lets put-off calls put off further ones before the rest waits. */
const MOST_ROUNDS = 10;

interface Timer {
  list: 'timed' | 'framed' | 'later';
  owner: unknown;
  method: Method;
  args: readonly unknown[];
  /** Moment on the clock, or number of the frame, at which it is due. */
  due: number;
  /** Time or frames between two calls; 0 for one call only. */
  every: number;
  /** When it was armed, and its calls since with the next one: `every` added up would drift away from other timers. */
  armedAt: number;
  calls: number;
  /** Rank among timers due at the same moment. */
  order: number;
  cancelled: boolean;
}

export class Clock {
  /** Milliseconds on this clock since it was made. */
  now = 0;
  /** Milliseconds that passed on this clock in the current frame. */
  delta = 0;
  /** Frames since the clock was made. */
  frame = 0;
  /** Speed: 1 is real time, 0 stands still. */
  scale = 1;

  /** Time that is still to pass unnoticed. */
  private held = 0;
  private made = 0;
  private advancing = false;
  private readonly byOwner = new Map<unknown, Map<Method, Timer[]>>();
  private readonly timed: Timer[] = [];
  private framed: Timer[] = [];
  private later: Timer[] = [];

  /** Calls the method once after `ms`. Arming the same owner and method again replaces the timer, unless `keep`. */
  once(ms: number, owner: unknown, method: Method, args: readonly unknown[] = [], keep = false) {
    this.arm('timed', ms, 0, owner, method, args, keep);
  }

  /** Calls the method every `ms`; after a long frame it catches up. */
  loop(ms: number, owner: unknown, method: Method, args: readonly unknown[] = [], keep = false) {
    const every = Math.max(ms, 1);
    this.arm('timed', every, every, owner, method, args, keep);
  }

  /** Calls the method in a later frame, by default the next one. */
  onceFrame(owner: unknown, method: Method, args: readonly unknown[] = [], frames = 1) {
    this.arm('framed', frames, 0, owner, method, args, false);
  }

  /** Calls the method every so many frames. */
  loopFrame(frames: number, owner: unknown, method: Method, args: readonly unknown[] = []) {
    this.arm('framed', frames, Math.max(frames, 1), owner, method, args, false);
  }

  /** Calls the method once at the end of this frame, however often it is asked for until then. */
  callLater(owner: unknown, method: Method, args: readonly unknown[] = []) {
    const waiting = this.putOff(owner, method);
    if (waiting) waiting.args = args;
    else this.arm('later', 0, 0, owner, method, args, true);
  }

  has(owner: unknown, method: Method): boolean {
    return !!this.byOwner.get(owner)?.has(method);
  }

  /** Cancels every timer of this owner and method. */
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

  /** Stands still for so many ms, which pass at its speed: not at all while that is 0. */
  hold(ms: number) {
    this.held = Math.max(this.held, ms);
  }

  /** Moves the clock on by real milliseconds and calls what is due, by due time. */
  advance(ms: number) {
    const passed = Math.min(ms, LONGEST_STEP) * this.scale;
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

  /** Makes the calls that were put off to the end of the frame, and those that they put off in turn. */
  endFrame() {
    for (let round = 0; this.later.length && round < MOST_ROUNDS; round++) {
      const due = this.later;
      this.later = [];
      for (const timer of due) if (!timer.cancelled) this.run(timer);
    }
  }

  private putOff(owner: unknown, method: Method): Timer | undefined {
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
    // What a timer arms without a wait belongs to the next frame, else it could keep this one for ever.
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

/** Real time: interface, loading, everything that no fight speed touches. */
export const mainTimer = new Clock();

/** The fight's own time; its `scale` is the fight speed, 0 while a fight stands still. */
export const combatTimer = new Clock();

/** At the same moment loops come first, so that a one-shot follows the last tick before it. */
function before(a: Timer, b: Timer): boolean {
  if (a.due !== b.due) return a.due < b.due;
  if (!a.every !== !b.every) return !!a.every;
  return a.order < b.order;
}

// A binary heap: the next timer due stands first.

function push(heap: Timer[], timer: Timer) {
  let at = heap.length;
  while (at > 0) {
    const parent = (at - 1) >> 1;
    if (!before(timer, heap[parent]!)) break;
    heap[at] = heap[parent]!;
    at = parent;
  }
  heap[at] = timer;
}

function pop(heap: Timer[]): Timer {
  const first = heap[0]!;
  const last = heap.pop()!;
  if (!heap.length) return first;
  let at = 0;
  for (;;) {
    let child = at * 2 + 1;
    if (child >= heap.length) break;
    if (child + 1 < heap.length && before(heap[child + 1]!, heap[child]!)) child++;
    if (!before(heap[child]!, last)) break;
    heap[at] = heap[child]!;
    at = child;
  }
  heap[at] = last;
  return first;
}
