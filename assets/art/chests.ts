/**
 * Five chests, each richer than the one before, closed and open; and the lanterns above them, dark
 * and alight.
 */

import { grounded, many, moved, type Paint, paints, picture, type Recipes, range, things } from '#art';

const SIZE = 84;

const kinds: [body: Paint, trim: Paint][] = [
  [paints.wood, paints.iron],
  [paints.jade, paints.silver],
  [paints.blue, paints.silver],
  [paints.purple, paints.gold],
  [paints.red, paints.gold],
];

const standing = (chest: string) => picture(SIZE, SIZE, grounded(42, 72, 30) + moved(42, 42, chest, 0.72));
const hanging = (paint: Paint, trim: Paint) => picture(72, 84, moved(36, 44, things.lantern(paint, trim), 0.64));

export default {
  ...many('chest', range(1, 5), (rank) => standing(things.chest(...kinds[rank - 1]!, rank > 2 ? 2 : 1))),
  ...many('open', range(1, 5), (rank) => standing(things.openChest(...kinds[rank - 1]!))),
  lamp: hanging(paints.red, paints.gold),
  lamp_off: hanging(paints.navy, paints.iron),
} satisfies Recipes;
