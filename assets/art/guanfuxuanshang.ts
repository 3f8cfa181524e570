/** The gem dungeon's stars: won and not yet won. */

import { type Recipes, star } from '#art';

export default { img_star: star('gold', 32), img_star1: star('grey', 32) } satisfies Recipes;
