/** Makes the server's random numbers reproducible by taking them from a given generator. */

import crypto from 'node:crypto';
import { syncBuiltinESMExports } from 'node:module';
import type { Chance } from '../server/fight/chance';

export function drawFrom(chance: Chance) {
  const randomInt = (one: number, other?: number) => {
    const [least, end] = other === undefined ? [0, one] : [one, other];
    return least + Math.floor(chance() * (end - least));
  };
  Object.assign(crypto, { randomInt });
  syncBuiltinESMExports();
}
