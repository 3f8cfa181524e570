/**
 * Easing functions: (elapsed, start, change, duration, overshoot) returns the value at that time.
 */

export type Ease = (t: number, b: number, c: number, d: number, s?: number) => number;

/** Progress from 0 to 1; the in, out and in-out variants are derived from it. */
type Course = (p: number, overshoot: number) => number;

const OVERSHOOT = 1.70158;

function easeIn(course: Course): Ease {
  return (t, b, c, d, s = OVERSHOOT) => b + c * course(t / d, s);
}

function easeOut(course: Course): Ease {
  return (t, b, c, d, s = OVERSHOOT) => b + c * (1 - course(1 - t / d, s));
}

function easeInOut(course: Course): Ease {
  return (t, b, c, d, s = OVERSHOOT) => {
    const p = t / d;
    return b + (c / 2) * (p < 0.5 ? course(2 * p, s) : 2 - course(2 - 2 * p, s));
  };
}

const quad: Course = (p) => p * p;
const cubic: Course = (p) => p * p * p;
const circ: Course = (p) => 1 - Math.sqrt(Math.max(0, 1 - p * p));
const back: Course = (p, s) => p * p * ((s + 1) * p - s);
const bounce: Course = (p) => 1 - bounced(1 - p);

function bounced(p: number): number {
  if (p < 1 / 2.75) return 7.5625 * p * p;
  if (p < 2 / 2.75) return 7.5625 * (p - 1.5 / 2.75) ** 2 + 0.75;
  if (p < 2.5 / 2.75) return 7.5625 * (p - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (p - 2.625 / 2.75) ** 2 + 0.984375;
}

export const Ease = {
  linear: ((t, b, c, d) => b + (c * t) / d) as Ease,
  quadIn: easeIn(quad),
  quadOut: easeOut(quad),
  quadInOut: easeInOut(quad),
  cubicIn: easeIn(cubic),
  cubicOut: easeOut(cubic),
  cubicInOut: easeInOut(cubic),
  circIn: easeIn(circ),
  circOut: easeOut(circ),
  circInOut: easeInOut(circ),
  backIn: easeIn(back),
  backOut: easeOut(back),
  backInOut: easeInOut(back),
  bounceIn: easeIn(bounce),
  bounceOut: easeOut(bounce),
  bounceInOut: easeInOut(bounce),
};
