/** What makes floors of the purgatory tower harder, as signs on lacquer. */

import { down, type Glyph, LINE, moved, picture, type Recipes, rect } from '#art';
import { glyph } from '#art/glyph';

/**
 * Paints a white silhouette on a coloured square, once for each handicap, with only silhouette and
 * colours differing.
 */
const SIZE = 84;

/**
 * The outline is 4 wide and centred on its path, so starting at 3 keeps it inside the picture.
 */
const sign = (name: Glyph, light: string, deep: string) =>
  picture(
    SIZE,
    SIZE,
    rect(3, 3, SIZE - 6, SIZE - 6, 12, down(light, deep), `stroke="${LINE}" stroke-width="4"`) +
      rect(8, 8, SIZE - 16, SIZE - 16, 8, 'none', 'stroke="#ffffff" stroke-width="2" opacity=".35"') +
      moved(SIZE / 2, SIZE / 2, glyph(name, 58, '#fffaf0')),
  );

export default {
  fewHeroes: sign('three-friends', '#a878f0', '#5c30a8'),
  noLord: sign('imprisoned', '#6c9cf0', '#2c4c9c'),
  wounded: sign('broken-heart', '#f0605c', '#a81c30'),
} satisfies Recipes;
