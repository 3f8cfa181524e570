/** Makes random numbers and time reproducible, so that runs with the same seed can be compared. */

import { chanceFrom } from '../../server/fight/chance';
import { drawFrom } from '../luck';

/** All runs start on this Monday. */
const BEGIN = Date.UTC(2030, 0, 7);

export function repeatable(seed: number) {
  Math.random = chanceFrom(seed);
  drawFrom(Math.random);
  // Time only advances in the simulation.
  Date.now = () => BEGIN;
}
