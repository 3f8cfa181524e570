/** Makes lists out of what the server sends, which may know more than the tables do. */

import { reportError } from '#engine';

/** Makes something of each. One that fails is logged and left out: it must not cost the others. */
export function makeEach<From, To>(list: readonly From[], make: (one: From) => To): To[] {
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
