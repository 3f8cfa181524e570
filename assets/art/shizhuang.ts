/** Skins: why one is rare. */

import { type Recipes, tag } from '#art';

export default {
  szxiandin: tag('限定', 'purple'),
  szguanjun: tag('冠军', 'orange'),
} satisfies Recipes;
