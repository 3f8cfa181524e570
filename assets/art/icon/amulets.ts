/** Amulets as items: a little bag, its colour tells how good it is, and its sign who blesses it. */

import { goods, paints, type Recipes, things } from '#art';

const { violet, orange, red, gold } = paints;

const signs = {
  390001: [violet, '安'],
  390220: [violet, '武'],
  390230: [violet, '风'],
  390310: [orange, '宁'],
  390320: [orange, '破'],
  390330: [orange, '云'],
  390340: [orange, '福'],
  390410: [red, '玄'],
  390420: [red, '雀'],
  390430: [red, '龙'],
} as const;

export default Object.fromEntries(
  Object.entries(signs).map(([id, [paint, sign]]) => [`icon_${id}`, goods(things.charm(paint, gold, sign))]),
) satisfies Recipes;
