/** The lanterns of the ranked season, large and small, and the stars of their steps. */

import { down, moon, moved, type Paint, paints, picture, type Recipes, rays, rect, shine, specks, things } from '#art';

const { bamboo, bronze, silver, gold, jade, violet, red } = paints;

/**
 * The position becomes the digit in the picture's name, lantern0 for bamboo to lantern6 for red.
 * Inserting a paint renumbers those after it.
 */
const lanterns: readonly Paint[] = [bamboo, bronze, silver, gold, jade, violet, red];

/**
 * Makes one set of all lanterns at a given size; the same digit means the same lantern in each
 * set.
 */
const drawn = (name: string, width: number, height: number, size: number): Recipes =>
  Object.fromEntries(
    lanterns.map((paint, at) => {
      // The crown goes to whichever paint is last, so it moves when one is appended. It is scaled
      // along with its lantern: at 2.6 it sits 114 above the middle, at 0.86 about 38.
      const crown = at === lanterns.length - 1 ? moved(0, -44, things.crownOfRank(), 0.34) : '';
      const lantern = things.gradeLantern(paint) + crown;
      return [`${name}${at}`, picture(width, height, moved(width / 2, height / 2, lantern, size))];
    }),
  );

/** The ground of one side of a match. */
const side = (light: string, deep: string) =>
  picture(
    750,
    396,
    rect(0, 0, 750, 396, 0, down(light, deep)) + rays(160, 230, 560, '#ffffff', 16, 0.16) + shine(160, 230, 220, '#ffffff', '30'),
  );

/**
 * The two sets need different prefixes, as equal keys would overwrite each other when spread.
 */
export default {
  ...drawn('lantern', 330, 300, 2.6),
  ...drawn('small', 96, 96, 0.86),
  'foe.jpg': side('#3a78c8', '#1c2e74'),
  'own.jpg': side('#d04a44', '#6a1830'),
  'unknown.jpg': picture(750, 396, rect(0, 0, 750, 396, 0, down('#1c1a4c', '#0e0c28')) + specks(0, 396, 50, 3) + moon(375, 256, 130)),
  'stage.jpg': picture(658, 330, rect(0, 0, 658, 330, 0, down('#1e1850', '#6a4a9c')) + specks(0, 300, 40, 6)),
  star: picture(44, 44, moved(22, 22, things.star(gold), 0.42)),
  unlit: picture(44, 44, moved(22, 22, things.star(['#6a5f90', '#453c70', '#2a2250']), 0.42)),
} satisfies Recipes;
