/** One draggable coordinate with inertia, and with elastic ends from which it springs back. */

import { Fit } from './press';

/** Fraction of the speed left after 1 ms of inertia. */
const FRICTION = 0.998;
/** Speed below which it rests, in pixels per ms. */
const REST_SPEED = 0.02;
/** The release speed is averaged over this time, in ms. */
const SPEED_SPAN = 80;
const MIN_SPAN = 16;
const MAX_STEPS = 20;

interface Step {
  time: number;
  value: number;
}

export class Slide {
  value = 0;
  min = 0;
  max = 0;
  /** Whether it keeps moving after being released. */
  inertia = true;
  /** How far it can be pulled beyond its ends, in pixels. */
  elastic = 0;
  /** Duration of the spring back, in ms. */
  backTime = 300;

  private speed = 0;
  /** Position of the finger relative to the value. */
  private grip = 0;
  private trail: Step[] = [];

  /** How well a movement in the direction of `delta` suits it. */
  fit(delta: number): Fit {
    if (this.min >= this.max) return Fit.none;
    const hasRoom = this.inside(this.value + Math.sign(delta)) !== this.value;
    return hasRoom ? Fit.full : Fit.stretch;
  }

  /** Starts a drag; `finger` may be measured from any origin. */
  grab(finger: number, time: number) {
    this.speed = 0;
    this.grip = finger - this.value;
    this.trail = [{ time, value: this.value }];
  }

  follow(finger: number, time: number) {
    const free = finger - this.grip;
    const inside = this.inside(free);
    this.value = inside + this.stretch(free - inside);
    this.trail.push({ time, value: this.value });
    if (this.trail.length > MAX_STEPS) this.trail.shift();
  }

  letGo(time: number) {
    this.speed = this.inertia ? this.speedAt(time) : 0;
  }

  stop() {
    this.speed = 0;
  }

  get rests(): boolean {
    return Math.abs(this.speed) < REST_SPEED && this.inside(this.value) === this.value;
  }

  /** Advances inertia and spring back. */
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

  /** A critically damped spring. The exact formula stays stable in long frames. */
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

  /** The resistance grows with the distance from the end. */
  private stretch(past: number): number {
    if (!this.elastic || !past) return 0;
    const pull = Math.abs(past) / (2 * this.elastic);
    return Math.sign(past) * this.elastic * (pull / (pull + 1));
  }

  /** Speed at the last step; 0 if the finger has rested since. */
  private speedAt(time: number): number {
    const last = this.trail.at(-1)!;
    if (time - last.time > SPEED_SPAN) return 0;
    // A slow page may have received only the last step within this time.
    const before =
      this.trail.find((step) => step !== last && last.time - step.time <= SPEED_SPAN) ??
      this.trail.at(-2)!;
    return (last.value - before.value) / Math.max(MIN_SPAN, last.time - before.time);
  }
}
