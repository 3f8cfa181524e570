/**
 * What places in the war god's season bring, by the last place of each band: the first row is the
 * war god's.
 */

import { championshipPrizes, goods } from '#balance';

const POINTS = 53;
/** The season takes four weeks. */
const WORTH = 150;

export default championshipPrizes(WORTH).map(({ place, prize, words }, at) => ({
  id: at + 1,
  place,
  words,
  rwd: `${prize}|${goods(WORTH / (at + 1), POINTS)}`,
}));
