/** Things that strangers bring to the neon market. */

import { goods, paints, type Recipes, things } from '#art';

/**
 * No size is given to goods() here, so all share its default; whatever is called without a paint
 * keeps its own default colours.
 */
export default {
  market_ticket: goods(things.ticket()),
  market_bowl: goods(things.bowl()),
  market_drum: goods(things.drum()),
  market_fish: goods(things.fish(paints.orange)),
  market_map: goods(things.map()),
  market_mushroom: goods(things.mushroom(paints.red)),
  market_bell: goods(things.bell(paints.gold)),
  market_umbrella: goods(things.umbrella(paints.red)),
} satisfies Recipes;
