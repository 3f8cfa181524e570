/**
 * What each job's stone at the war god's altar takes: two things for copper, the others for ingots.
 */

import { goods } from '#balance';

export const JOBS = [0, 1, 2, 3];
/** In minutes of hunting, for ingots; who pays with copper pays more. */
export const WORTH_OF_PROGRESS = 6;
const DEARER = 2.5;

const [COPPER, INGOTS] = [1, 2];
/**
 * Copper is worth less to higher players: its price is that of the level at which the altar opens.
 */
const LEVEL = 55;

const offerings = [
  { item: 206241, progress: 2, coin: COPPER },
  { item: 206242, progress: 3, coin: INGOTS },
  { item: 206243, progress: 5, coin: INGOTS },
  { item: 206244, progress: 2, coin: COPPER },
  { item: 206245, progress: 5, coin: INGOTS },
  { item: 206246, progress: 10, coin: INGOTS },
];

export default JOBS.map((job) => ({
  id: job + 1,
  job,
  goods: offerings.map(({ item }) => item).join('|'),
  progs: offerings.map(({ progress }) => progress).join('|'),
  costs: offerings
    .map(({ progress, coin }) => {
      const worth = progress * WORTH_OF_PROGRESS * (coin === COPPER ? DEARER : 1);
      return goods(worth, coin, LEVEL);
    })
    .join('|'),
}));
