/** The customer service for players who have paid much. */

import { face, type Recipes } from '#art';

export default {
  img_service: face('1902', 300),
} satisfies Recipes;
