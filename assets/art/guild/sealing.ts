/** What lies around a jar that is being sealed. */

import { across, down, picture, type Recipes, rect, shape } from '#art';

const INK = 'stroke="#1d1430" stroke-width="3" stroke-linejoin="round"';

export default {
  /** On which somebody stands. */
  stone: picture(
    152,
    48,
    shape('M16,4 H136 L150,20 H2Z', down('#c8b8ec', '#8a78bc'), INK) + shape('M2,20 H150 L140,45 H12Z', down('#6a5a9c', '#3a2c68'), INK),
  ),
  /** Light, from left to right. */
  beam: picture(
    200,
    34,
    rect(0, 4, 200, 26, 13, across('#b884ff00', '#b884ff90')) + rect(0, 12, 200, 10, 5, across('#fff0ff40', '#fffaff')),
  ),
} satisfies Recipes;
