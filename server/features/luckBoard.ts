/** How boards of luck draw: all places alike, and the last one, which has the grand prize, once in a hundred at the latest. */

import { randomInt } from 'node:crypto';

const SHARE = 100;

/** Whether a draw brings the grand prize: by chance, or because it hasn't come for so long. */
export function drawsGrand(missed: number, within = SHARE): boolean {
  return missed >= within - 1 || randomInt(within) === 0;
}

/** Draws a place, or several that aren't the same. `missed` counts how often the grand prize hasn't come. */
export function drawPlaces(own: { missed: number }, places: number, count = 1): number[] {
  const last = places - 1;
  const isGrand = drawsGrand(own.missed);
  own.missed = isGrand ? 0 : own.missed + 1;
  const won = isGrand ? [last] : [];
  const others = Array.from({ length: last }, (_, at) => at);
  while (won.length < count) won.push(...others.splice(randomInt(others.length), 1));
  return won.sort((one, other) => one - other);
}
