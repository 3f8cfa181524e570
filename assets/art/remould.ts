/** The six stars that feed the leader. */

import { disc, glow, many, medallion, picture, type Recipes, range, sign } from '#art';

/**
 * Lays six golden signs on equal blue medallions; the position in this list decides which picture
 * gets which sign.
 */
const signs = ['eyeball', 'hearts', 'hand', 'fist', 'wingfoot', 'feathered-wing'] as const;

export default {
  ...many('remould', range(0, 5), (_, at) => {
    // Only the drawing is replaced, the medallion's other fields stay; 22 + 56 / 2 = 50 centres
    // the sign across.
    const star = medallion('blue', 100);
    const { drawing } = sign(signs[at]!, 56, 'gold');
    return { ...star, drawing: `${star.drawing}<g transform="translate(22 20)">${drawing}</g>` };
  }),
  chosen: picture(
    136,
    136,
    disc(68, 68, 66, glow('#ffe59e00 60%', '#ffe59ea0 86%', '#ffe59e00')) + disc(68, 68, 58, 'none', 'stroke="#fff3c8" stroke-width="5"'),
  ),
} satisfies Recipes;
