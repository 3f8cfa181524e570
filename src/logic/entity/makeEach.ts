/** Converts lists from the server, which may be newer than this client's tables. */

import { reportError } from '#engine';

/**
 * Like `map`, but logs and skips entries whose conversion throws, so that they don't affect the
 * others.
 */
export function makeEach<From, To>(list: readonly From[], make: (item: From) => To): To[] {
  const made: To[] = [];
  for (const one of list) {
    try {
      made.push(make(one));
    } catch (error) {
      reportError(error, 'makeEach');
    }
  }
  return made;
}
