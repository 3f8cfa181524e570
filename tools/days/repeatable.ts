/** Lets chance and clock be the same in each run with the same seed: else nobody can tell a new price from good luck. */

import crypto from 'node:crypto';
import { syncBuiltinESMExports } from 'node:module';
import { chanceFrom } from '../../server/fight/chance';

/** All runs begin on this Monday. */
const BEGIN = Date.UTC(2030, 0, 7);

export function repeatable(seed: number) {
  Math.random = chanceFrom(seed);
  const randomInt = (one: number, other?: number) => {
    const [least, end] = other === undefined ? [0, one] : [one, other];
    return least + Math.floor(Math.random() * (end - least));
  };
  Object.assign(crypto, { randomInt });
  syncBuiltinESMExports();
  // Time passes only where the player lets it.
  Date.now = () => BEGIN;
}
