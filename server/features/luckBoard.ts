/**
 * Draws for prize boards. The last place holds the grand prize, which comes at the latest with the
 * hundredth draw; all other places are equally likely.
 */

import { randomInt } from 'node:crypto';

const MAX_DRAWS = 100;

/** Whether a draw wins the grand prize: by chance, or because it is due. */
export function drawsGrand(missed: number, within = MAX_DRAWS): boolean {
  return missed >= within - 1 || randomInt(within) === 0;
}

/** Draws one or more different places. `missed` counts the draws since the last grand prize. */
export function drawPlaces(own: { missed: number }, places: number, count = 1): number[] {
  const last = places - 1;
  const isGrand = drawsGrand(own.missed);
  own.missed = isGrand ? 0 : own.missed + 1;
  const won = isGrand ? [last] : [];
  const others = Array.from({ length: last }, (_, at) => at);
  while (won.length < count) won.push(...others.splice(randomInt(others.length), 1));
  return won.sort((one, other) => one - other);
}
