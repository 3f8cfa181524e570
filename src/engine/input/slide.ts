/** One coordinate that a finger moves: it follows, glides on when let go, and springs back from its ends. */

import { Fit } from './press';

/** Share of the speed that is left after a millisecond of gliding. */
const FRICTION = 0.998;
/** Slower than this, in pixels a millisecond, it rests. */
const REST_SPEED = 0.02;
/** The speed at letting go is that of the last so many milliseconds. */
const SPEED_SPAN = 80;
const SHORTEST_SPAN = 16;
const MOST_STEPS = 20;

interface Step {
  time: number;
  value: number;
}

export class Slide {
  value = 0;
  min = 0;
  max = 0;
  /** Whether it glides on when it is let go. */
  inertia = true;
  /** How far it can be pulled past its ends, in pixels. */
  elastic = 0;
  /** How long it takes to come back from there. */
  backTime = 300;

  private speed = 0;
  /** Where the finger would be for the value 0. */
  private grip = 0;
  private trail: Step[] = [];

  /** How well a motion in the direction of `delta` suits it. */
  fit(delta: number): Fit {
    if (this.min >= this.max) return Fit.none;
    const hasRoom = this.inside(this.value + Math.sign(delta)) !== this.value;
    return hasRoom ? Fit.full : Fit.stretch;
  }

  /** The finger takes hold; its place may be counted from anywhere. */
  grab(finger: number) {
    this.speed = 0;
    this.grip = finger - this.value;
    this.trail = [];
    this.leaveTrail();
  }

  follow(finger: number) {
    const free = finger - this.grip;
    const inside = this.inside(free);
    this.value = inside + this.stretch(free - inside);
    this.leaveTrail();
  }

  letGo() {
    this.speed = this.inertia ? this.speedOf(this.trail.at(-1)) : 0;
  }

  stop() {
    this.speed = 0;
  }

  get rests(): boolean {
    return Math.abs(this.speed) < REST_SPEED && this.inside(this.value) === this.value;
  }

  /** Moves on by itself. */
  advance(ms: number) {
    const edge = this.inside(this.value);
    if (edge !== this.value) return this.springBack(edge, ms);
    const left = FRICTION ** ms;
    this.value += (this.speed * (left - 1)) / Math.log(FRICTION);
    this.speed *= left;
    if (this.elastic || this.inside(this.value) === this.value) return;
    this.value = this.inside(this.value);
    this.speed = 0;
  }

  inside(value: number): number {
    return Math.max(this.min, Math.min(this.max, value));
  }

  /** A spring without swinging; the formula is exact, so that long frames do no harm. */
  private springBack(edge: number, ms: number) {
    const pull = 6.6 / this.backTime;
    const away = this.value - edge;
    const drift = this.speed + pull * away;
    const left = Math.exp(-pull * ms);
    const next = (away + drift * ms) * left;
    this.speed = (this.speed - pull * drift * ms) * left;
    this.value = edge + Math.max(-this.elastic, Math.min(this.elastic, next));
    const isBack = next * away <= 0;
    if (isBack || Math.abs(next) < 0.5) this.value = edge;
    if (!isBack && this.value === edge) this.speed = 0;
  }

  /** The further it is pulled past an end, the harder it goes. */
  private stretch(past: number): number {
    if (!this.elastic || !past) return 0;
    const pull = Math.abs(past) / (2 * this.elastic);
    return Math.sign(past) * this.elastic * (pull / (pull + 1));
  }

  /** Speed at the last step of the trail; none when the finger has rested since. */
  private speedOf(last: Step | undefined): number {
    if (!last || performance.now() - last.time > SPEED_SPAN) return 0;
    const before = this.trail.find((step) => last.time - step.time <= SPEED_SPAN)!;
    return (last.value - before.value) / Math.max(SHORTEST_SPAN, last.time - before.time);
  }

  // In real time: in a slow frame a whole swing may come at once.
  private leaveTrail() {
    this.trail.push({ time: performance.now(), value: this.value });
    if (this.trail.length > MOST_STEPS) this.trail.shift();
  }
}
