/** The four camps for which the leader can fight: their cards and banners. */

import { disc, down, type Glyph, line, many, moved, picture, type Recipes, rect, shape, sign, surface } from '#art';

/**
 * Draws a card and a banner for each camp from one table of glyph, light and deep colour. The
 * order of the rows decides which number a camp has, so a new order would give the existing names
 * to other camps.
 */
const camps: [glyph: Glyph, light: string, deep: string][] = [
  ['electric-whip', '#f59ac0', '#a83c74'],
  ['laurel-crown', '#f2bf62', '#96561c'],
  ['brass-knuckles', '#6cc58a', '#1c6a48'],
  ['moon', '#a98af0', '#4a2c9c'],
];

/**
 * The small glyph of 44 starts at 30, 24 so that its middle, 52, 46, is that of the disc; a new
 * size needs a new start.
 */
function card(at: number) {
  const [glyph, light, deep] = camps[at]!;
  return picture(
    355,
    268,
    rect(0, 0, 355, 268, 18, '#2a1a20') +
      rect(3, 3, 349, 262, 16, surface('gold')) +
      rect(8, 8, 339, 252, 12, down(light, `${deep} 62%`, '#2c1a30')) +
      `<g opacity=".16">${moved(196, 10, sign(glyph, 150).drawing)}</g>` +
      disc(52, 46, 30, '#3b2412') +
      disc(52, 46, 27, deep, 'stroke="#ffe0a0" stroke-width="3"') +
      moved(30, 24, sign(glyph, 44).drawing),
  );
}

/** A flag on its pole, as high as a house. */
function banner(at: number) {
  const [glyph, light, deep] = camps[at]!;
  return picture(
    150,
    470,
    rect(14, 14, 9, 456, 3, '#8a5a34', 'stroke="#2a1a20" stroke-width="3"') +
      disc(18, 12, 10, surface('gold'), 'stroke="#2a1a20" stroke-width="3"') +
      rect(10, 32, 134, 9, 4, '#8a5a34', 'stroke="#2a1a20" stroke-width="3"') +
      shape('M26,40 H138 V236 L82,204 L26,236Z', down(light, deep), 'stroke="#2a1a20" stroke-width="4" stroke-linejoin="round"') +
      line('M34,46 V222 L82,194 L130,222 V46', '#ffe6b0', 3) +
      disc(82, 116, 38, '#ffffff', 'opacity=".22"') +
      moved(54, 88, sign(glyph, 56).drawing),
  );
}

/**
 * The names count from 1 but the callbacks use the index from 0, so number 1 takes the first row
 * of camps.
 */
export default {
  ...many('card', [1, 2, 3, 4], (_, at) => card(at)),
  ...many('banner', [1, 2, 3, 4], (_, at) => banner(at)),
} satisfies Recipes;
