/** Rewards for ranks in championships, by the last rank of each band. */

import { goods } from './prices';

const INGOTS = 2;
const LAST = 9999;

/** The last band has a share of 1. */
const bands = [
  [1, 3],
  [2, 2.6],
  [3, 2.3],
  [4, 2],
  [8, 1.7],
  [16, 1.4],
  [32, 1.2],
  [LAST, 1],
] as const;

/** `worth` is the value for a regular player, in m. */
export const championshipPrizes = (worth: number) =>
  bands.map(([last, share], at) => {
    const first = (bands[at - 1]?.[0] ?? 0) + 1;
    return {
      place: last,
      prize: goods(worth * share, INGOTS),
      words: last === LAST ? `${first}名以后` : `${first}~${last}名`,
    };
  });
