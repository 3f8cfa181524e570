/** The raids: what joins a piece that is there to its cube. */

import { line, many, picture, type Recipes, shine } from '#art';

const [WIDE, HIGH] = [130, 76];
/** From the upper left corner inwards, and the same for the other three. */
const ways = [
  [6, 6, 124, 70],
  [124, 6, 6, 70],
  [6, 70, 124, 6],
  [124, 70, 6, 6],
] as const;

export default {
  ...many('beam', [1, 2, 3, 4], (_, at) => {
    const [x, y, toX, toY] = ways[at]!;
    const path = `M${x},${y} L${toX},${toY}`;
    return picture(
      WIDE,
      HIGH,
      line(path, '#c8a0ff', 12, 'opacity=".35"') + line(path, '#fff0c0', 5, 'opacity=".9"') + shine(toX, toY, 26, '#fff4d0', 'a0'),
    );
  }),
} satisfies Recipes;
