/** The egg-smash ranking: badges of the first three places and of all others. */

import { many, medal, type Recipes, ring } from '#art';

export default {
  ...many('', [1, 2, 3], (rank) => medal(rank as 1 | 2 | 3)),
  '4': ring('ink', 64),
} satisfies Recipes;
