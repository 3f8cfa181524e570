/** Counts what is drawn by chance, so that tests can tell whether a request has drawn. */

import type { Chance } from '../server/fight/chance';

export const draws = { count: 0 };

export const counted =
  (chance: Chance): Chance =>
  () => {
    draws.count++;
    return chance();
  };
