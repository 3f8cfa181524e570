/** Inscriptions as items: a plate in the colour of its kind; the game writes its sign on it. */

import { many, picture, type Recipes, range } from '#art';
import { plate } from '../inscriptions';

export default {
  ...many('icon_mingwen', range(1, 5), (kind) => picture(110, 110, plate(kind, 55, 55, 50))),
} satisfies Recipes;
