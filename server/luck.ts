/** What is left to chance. Fights have one of their own, which repeats. */

import { randomInt } from 'node:crypto';

/** One of a list that isn't empty. All are as likely, unless `sharesOf` says how many shares each of them has. */
export function oneOf<One>(list: readonly One[], sharesOf: (one: One) => number = () => 1): One {
  let place = randomInt(list.reduce((sum, one) => sum + sharesOf(one), 0));
  return list.find((one) => {
    place -= sharesOf(one);
    return place < 0;
  })!;
}

export function shuffled<One>(list: readonly One[]): One[] {
  const rest = [...list];
  return list.map(() => rest.splice(rest.indexOf(oneOf(rest)), 1)[0]!);
}
