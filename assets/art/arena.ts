/** The stones on which those stand whom one may challenge in the arena. */

import { down, ink, oval, picture, type Recipes, rect, shape } from '#art';

/**
 * Builds two round stones of one form, differing only in their colours, and a red label whose dark
 * rim is the 2 units left around its inner rectangle.
 */
const LINE = '#2b1a26';

function stone(light: string, deep: string) {
  // Runs from x 4 to 216, as wide as the top oval (110 ± 106), which is painted later and hides
  // the straight edge at y 22.
  const side = 'M4,22 V50 A106,20 0 0 0 216,50 V22Z';
  return picture(
    220,
    78,
    oval(110, 56, 108, 19, ink, 'opacity=".35"') +
      shape(side, down(light, deep), `stroke="${LINE}" stroke-width="3"`) +
      oval(110, 22, 106, 18, down('#ffe0b8', light), `stroke="${LINE}" stroke-width="3"`) +
      oval(110, 22, 88, 12, light, 'opacity=".5"'),
  );
}

export default {
  stone: stone('#7a6ab0', '#241848'),
  stone_first: stone('#d8603e', '#4a1234'),
  tag: picture(96, 34, rect(0, 0, 96, 34, 15, LINE) + rect(2, 2, 92, 30, 13, down('#e8473c', '#a81c2c')), {
    grid: '14,16,14,16',
  }),
} satisfies Recipes;
