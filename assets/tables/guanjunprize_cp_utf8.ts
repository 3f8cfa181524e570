/** What the best place of a day in the city's championships brings. */

import { championshipPrizes } from '#balance';

export default championshipPrizes(7).map(({ place, prize, words }, at) => ({
  id: at + 1,
  rank: at + 1,
  rwd: prize,
  showRwd: prize,
  desc: words,
  index: place,
}));
