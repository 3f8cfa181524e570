/** The bounty board: treasures in the colours of their quality. */

import { many, qualities, type Recipes, range, sign } from '#art';

export default {
  ...many('tx_baozang', range(1, 5), (quality) => sign('locked-chest', 110, qualities[quality - 1])),
} satisfies Recipes;
