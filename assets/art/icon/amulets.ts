/**
 * Amulets as items: a little bag of dark silk, which shows on the colour of every quality; its sign
 * tells who blesses it.
 */

import { goods, paints, type Recipes, things } from '#art';

const { ink, gold } = paints;

const signs = {
  390001: '安',
  390220: '武',
  390230: '风',
  390310: '宁',
  390320: '破',
  390330: '云',
  390340: '福',
  390410: '玄',
  390420: '雀',
  390430: '龙',
};

export default Object.fromEntries(
  Object.entries(signs).map(([id, sign]) => [`icon_${id}`, goods(things.charm(ink, gold, sign))]),
) satisfies Recipes;
