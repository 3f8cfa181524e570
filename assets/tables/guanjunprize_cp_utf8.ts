/**
 * What the best place of a day in the city's championships brings. Invitations show the last row.
 */

import { championshipPrizes } from '#balance';

export default championshipPrizes(7).map(({ place, prize, words }, at, { length }) => ({
  id: length - at,
  rank: at + 1,
  rwd: prize,
  showRwd: prize,
  desc: words,
  index: place,
}));
