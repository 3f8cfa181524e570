/** The battle: formations, speeds, heads in the order of their turns. */

import { button, chosen, disc, many, picture, type Recipes, range, round, surface } from '#art';

/** The six places of each formation, from the front row to the back. */
const formations = [
  [
    [0, 0],
    [0, 2],
    [1, 1],
    [2, 0],
    [2, 2],
    [1, 3],
  ],
  [
    [0, 1],
    [1, 0],
    [1, 2],
    [2, 0],
    [2, 1],
    [2, 2],
  ],
  [
    [0, 0],
    [0, 1],
    [0, 2],
    [2, 0],
    [2, 1],
    [2, 2],
  ],
  [
    [0, 1],
    [1, 1],
    [2, 1],
    [1, 0],
    [1, 2],
    [2, 3],
  ],
  [
    [0, 0],
    [1, 1],
    [2, 2],
    [0, 2],
    [2, 0],
    [1, 3],
  ],
  [
    [0, 0],
    [0, 1],
    [1, 0],
    [1, 2],
    [2, 1],
    [2, 2],
  ],
] as const;

const formation = (places: readonly (readonly [number, number])[]) =>
  picture(
    72,
    72,
    places
      .map(([row, column]) => disc(12 + column * 16, 20 + row * 16, 6, surface(row ? 'jade' : 'gold'), 'stroke="#1d1921" stroke-width="2"'))
      .join(''),
  );

const speed = { width: 84, height: 60 };

export default {
  ...many('zhenxing', range(1, 6), (type) => formation(formations[type - 1]!)),
  '1time': button('jade', { ...speed, text: 'x1' }),
  '2times': button('gold', { ...speed, text: 'x2' }),
  img_kuang1: chosen(96),
  img_kuang2: chosen(96, 'red'),
  skip: round('player-next', 'ink', 72),
} satisfies Recipes;
