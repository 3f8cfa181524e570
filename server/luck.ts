/** Random choices. Fights use a seeded generator of their own, so that they can be replayed. */

import { randomInt } from 'node:crypto';

/**
 * A random number from 0 up to, but excluding, 1. Unlike `Math.random`, which the client uses for
 * its effects, it gives the same in each run of a test, however many frames that has drawn.
 */
export const chance = () => randomInt(2 ** 32) / 2 ** 32;

/** A random entry of a non-empty list, optionally weighted by `sharesOf`. */
export function oneOf<One>(list: readonly One[], sharesOf: (one: One) => number = () => 1): One {
  let place = randomInt(list.reduce((sum, one) => sum + sharesOf(one), 0));
  return list.find((one) => {
    place -= sharesOf(one);
    return place < 0;
  })!;
}

export function shuffled<One>(list: readonly One[]): One[] {
  const rest = [...list];
  return list.map(() => rest.splice(rest.indexOf(oneOf(rest)), 1)[0]!);
}
