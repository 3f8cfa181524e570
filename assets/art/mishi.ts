/** The neon market: raw stones, dull and shining. */

import { type Recipes, sign } from '#art';

export default {
  yuanshi1: sign('ore', 150, 'grey'),
  yuanshi2: sign('crystal-growth', 150, 'pink'),
} satisfies Recipes;
