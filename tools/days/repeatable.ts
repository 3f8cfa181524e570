/** Lets chance and clock be the same in each run with the same seed: else nobody can tell a new price from good luck. */

import { chanceFrom } from '../../server/fight/chance';
import { drawFrom } from '../luck';

/** All runs begin on this Monday. */
const BEGIN = Date.UTC(2030, 0, 7);

export function repeatable(seed: number) {
  Math.random = chanceFrom(seed);
  drawFrom(Math.random);
  // Time passes only where the player lets it.
  Date.now = () => BEGIN;
}
