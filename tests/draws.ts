/** Counts random draws, so that tests can check whether a request has drawn. */

import type { Chance } from '../server/fight/chance';

export const draws = { count: 0 };

export const counted =
  (chance: Chance): Chance =>
  () => {
    draws.count++;
    return chance();
  };
