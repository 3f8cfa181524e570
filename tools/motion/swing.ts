/** What hangs loose on a figure: hair, capes and tails follow its body. */

import { type Key, type Track, valuesAt } from './skeleton';

export const isMoving = ({ change, keys }: Track) => {
  const rest = change === 'scale' ? 1 : 0;
  return keys.some(({ values }) => values.some((value) => value !== rest));
};

/** Time between two keys of what swings, in ms; as many steps are computed in between as make it smooth. */
const STEP = 1000 / 15;
const STEPS = 4;

/** Lets a loose part follow the turning and pushing of what it hangs on, late and a little too far. */
export function swing(of: string, turns: Track[], move: Track, ms: number): Track {
  const dt = STEP / STEPS;
  const path = Array.from({ length: Math.ceil(ms / dt) + 1 }, (_, step) => {
    const [x, y] = valuesAt(move.keys, step * dt) as [number, number];
    return { x, y, angle: turns.reduce((sum, { keys }) => sum + valuesAt(keys, step * dt)[0]!, 0) };
  });
  let angle = 0;
  let speed = 0;
  let keys: Key[] = [];
  // Where a motion begins as it ends, it may go round: then it is entered swinging, as its round before leaves it.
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

/** A loose part swings about one and a half times a second and comes to rest after two or three swings. */
const SPRING = 100;
const DAMPING = 5;

const isRound = ({ keys }: Track) => keys[0]!.values.join() === keys.at(-1)!.values.join();
