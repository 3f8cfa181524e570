/** Heads of the ladies who visit, and what one does on a boat. */

import { goods, portrait, type Recipes, things } from '#art';

export default {
  maid1: portrait('50001'),
  maid2: portrait('50002'),
  maid3: portrait('50003'),
  way2: goods(things.flute(), 48),
} satisfies Recipes;
