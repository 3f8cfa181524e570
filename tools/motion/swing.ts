/** Physics of loose parts, such as hair, capes and tails, which follow the body. */

import { type Key, type Track, valuesAt } from './skeleton';

export const isMoving = ({ change, keys }: Track) => {
  const rest = change === 'scale' ? 1 : 0;
  return keys.some(({ values }) => values.some((value) => value !== rest));
};

/** Time between two keys in ms, and the number of simulation steps per key. */
const STEP = 1000 / 15;
const STEPS = 4;

/**
 * Simulates a loose part that follows the movement of its parent, with some delay and overshoot.
 */
export function swing(of: string, turns: Track[], move: Track, ms: number): Track {
  const dt = STEP / STEPS;
  const path = Array.from({ length: Math.ceil(ms / dt) + 1 }, (_, step) => {
    const [x, y] = valuesAt(move.keys, step * dt) as [number, number];
    return { x, y, angle: turns.reduce((sum, { keys }) => sum + valuesAt(keys, step * dt)[0]!, 0) };
  });
  let angle = 0;
  let speed = 0;
  let keys: Key[] = [];
  // Motions that end as they start may loop. Simulate these twice, so that the loop starts with the
  // swing in which it ends.
  for (let round = isRound(move) ? 0 : 1; round < 2; round++) {
    keys = [];
    for (const [step, at] of path.entries()) {
      if (step % STEPS === 0) keys.push({ ms: step * dt, values: [angle], glide: 'even' });
      const next = path[step + 1] ?? at;
      angle += (at.angle - next.angle) * 0.6 + (next.x - at.x) * 1.2 + (next.y - at.y) * 0.8;
      speed += ((-angle * SPRING - speed * DAMPING) * dt) / 1000;
      angle += (speed * dt) / 1000;
    }
  }
  return { of, change: 'turn', keys };
}

/** Spring constant and damping: about 1.5 swings per second, which fade after two or three. */
const SPRING = 100;
const DAMPING = 5;

const isRound = ({ keys }: Track) => keys[0]!.values.join() === keys.at(-1)!.values.join();
