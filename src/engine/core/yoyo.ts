/** Animates a target's properties back and forth until `Tween.clearAll(target)`. */

import { handler } from './handler';
import { Tween } from './tween';

type Numbers = Record<string, number>;

export function yoyo(target: object, goal: Numbers, ms: number) {
  const now = target as Numbers;
  const start = Object.fromEntries(Object.keys(goal).map((key) => [key, now[key]!]));
  go(target, goal, start, ms);
}

function go(target: object, there: Numbers, back: Numbers, ms: number) {
  // Each finished tween starts the next with the two goals swapped: from x = 0 with a goal of 10,
  // x runs to 10, to 0, to 10 again.
  Tween.to(target, there, ms, { done: handler(null, go, [target, back, there, ms]) });
}
