/** Cubes as items, in the colours of their kinds. */

import { moved, type Paint, paints, picture, type Recipes, things } from '#art';
import { kinds } from '../cubes';

const { wood, green, iron, purple, gold, orange } = paints;

const icon = (front: Paint, top: Paint, trim?: Paint) => picture(110, 110, moved(55, 55, things.cube(front, top, trim), 0.9));

export default {
  ...Object.fromEntries(Object.entries(kinds).map(([id, [front, top]]) => [`icon_${id}`, icon(front, top)])),
  // What stands in for them: nothing is written on it.
  icon_101304: icon(wood, green, wood),
  icon_101407: icon(iron, purple, iron),
  icon_101504: icon(gold, orange, orange),
} satisfies Recipes;
