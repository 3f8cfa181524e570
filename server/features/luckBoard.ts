/** How boards of luck draw: all places alike, and the last one, which has the grand prize, once in a hundred at the latest. */

import { randomInt } from 'node:crypto';

const SHARE = 100;

/** Draws a place, or several that aren't the same. `missed` counts how often the grand prize hasn't come. */
export function drawPlaces(own: { missed: number }, places: number, count = 1): number[] {
  const last = places - 1;
  const isGrand = own.missed >= SHARE - 1 || randomInt(SHARE) === 0;
  own.missed = isGrand ? 0 : own.missed + 1;
  const won = isGrand ? [last] : [];
  const others = Array.from({ length: last }, (_, at) => at);
  while (won.length < count) won.push(...others.splice(randomInt(others.length), 1));
  return won.sort((one, other) => one - other);
}
