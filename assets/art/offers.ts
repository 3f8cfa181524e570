/** A road of stone slabs through the night; it turns golden behind who has walked it. */

import { around, down, fir, lit, moved, paints, picture, type Recipes, rect, roundPath, specks } from '#art';

const GROUND = { width: 750, height: 912 };

const [stone, gold] = [
  ['#6a5a94', '#4a3e74'],
  ['#ffd878', '#d89a3c'],
];
const slab = (width: number, height: number, [light, dark]: string[]) =>
  picture(width, height, rect(0, 0, width, height, 0, dark!) + rect(2, 2, width - 4, height - 4, 3, light!));

export default {
  night: picture(
    GROUND.width,
    GROUND.height,
    rect(0, 0, GROUND.width, GROUND.height, 0, down('#1c2450', '#2c2c60')) +
      specks(0, GROUND.height, 50, 5) +
      [260, 500, 740].map((y, at) => moved(at % 2 ? 738 : 12, y, fir(90, paints.jade))).join(''),
  ),
  across: slab(36, 46, stone!),
  across_gold: slab(36, 46, gold!),
  down: slab(46, 36, stone!),
  down_gold: slab(46, 36, gold!),
  /** Behind how much more a thing is worth than it costs. */
  seal: picture(
    190,
    190,
    moved(95, 95, around(14, lit('M-20,-74 H20 L0,-93Z', paints.red)) + lit(roundPath(0, 0, 80), paints.red, { depth: 8 })),
  ),
} satisfies Recipes;
