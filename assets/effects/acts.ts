/**
 * Things that appear, move and go at their own moments: of these the effects of great skills are
 * made.
 */

import { glow } from '../../tools/art/paint';
import { disc, oval } from '../../tools/art/picture';
import type { Layer, Moment } from '../../tools/motion/effect';

/** A drawing with its course: `[ms, what has changed since]`. */
type Step = readonly [ms: number, change: Omit<Moment, 'ms'>];

function course(steps: readonly Step[]): Moment[] {
  let now: Omit<Moment, 'ms'> = {};
  return steps.map(([ms, change]) => {
    const { glide, ...rest } = change;
    now = { ...now, ...rest };
    return { ms, ...now, glide };
  });
}

export function act(drawing: string, ...steps: readonly Step[]): Layer {
  const moments = course(steps);
  return () => [{ look: `<g stroke="none">${drawing}</g>`, moments }];
}

/** The same thing several times, each a little later. */
export const row =
  (many: number, each: (at: number) => Layer): Layer =>
  (ms, course) =>
    Array.from({ length: many }, (_, at) => each(at)(ms, course)).flat();

/** Light around a thing: one soft dot, enlarged. */
export const dot = (color: string) => disc(0, 0, 40, glow(`${color}d0`, `${color}58 45%`, `${color}00`));
export const halo = (color: string, size: number, y: number, from: number, until: number, gone: number) =>
  act(
    dot(color),
    [0, { y, size: size * 0.5, light: 0 }],
    [from, { size, light: 100 }],
    [until, {}],
    [gone, { light: 0, size: size * 1.15 }],
  );

/** A ring on the ground that widens at the contact. */
export const ripple = (color: string, at: number, reach = 1.5) =>
  act(
    oval(0, 0, 70, 20, 'none', `stroke="${color}" stroke-width="9"`) + oval(0, 0, 70, 20, 'none', 'stroke="#fff" stroke-width="3"'),
    [0, { size: 0.4, light: 0 }],
    [at, { light: 100, glide: 'jump' }],
    [at + 260, { size: reach, light: 0, glide: 'slowDown' }],
  );
