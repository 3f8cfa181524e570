/** What a sum of money is worth, seen before it is read: one ingot, a heap, a chest. */

import { around, lit, moved, paints, picture, type Recipes, rect, roundPath, things } from '#art';

/**
 * Draws sums of money as growing piles by placing one ingot drawing at different spots and scales
 * and joining the strings, beside a few plain strips and shelf parts. The pile helpers measure
 * from the middle of the square, and the last step shifts the joined drawing there. What comes
 * later in a string is painted over what comes before, so the order of the sums is also the order
 * of depth.
 */
const SIZE = 120;
const at = (x: number, y: number, size = 0.62) => moved(x, y, things.ingot(), size);
const heap = (...rows: string[]) => picture(SIZE, SIZE, moved(SIZE / 2, SIZE / 2, rows.join('')));

const pair = at(-25, 22, 0.5) + at(25, 22, 0.5);
const three = at(-36, 30, 0.42) + at(36, 30, 0.42) + at(0, 30, 0.42);
/**
 * Rows rise by 22: three ingots at y 30, two at 8, one at -14, each row painted over the one
 * below.
 */
const hill = three + at(-19, 8, 0.42) + at(19, 8, 0.42) + at(0, -14, 0.46);
/**
 * The ingots come before the chest, so the chest hides whatever part of them it overlaps.
 */
const boxed = (chest: string) => at(-16, -28, 0.36) + at(16, -28, 0.36) + at(0, -42, 0.4) + moved(0, 14, chest, 0.86);

/** Coins that lie at the foot of the shelves. */
const coins = (x: number, high: number) =>
  Array.from({ length: high }, (_, row) =>
    Array.from({ length: high - row }, (_, i) => moved(x + (i - (high - row - 1) / 2) * 36, 130 - row * 26, things.coin(), 0.38)).join(''),
  ).join('');

export default {
  coins1: heap(at(0, 6, 0.8)),
  coins2: heap(pair + at(0, -6, 0.56)),
  coins3: heap(three + at(0, 6, 0.5)),
  coins4: heap(hill),
  coins5: heap(boxed(things.chest(paints.jade, paints.gold, 1))),
  coins6: heap(boxed(things.chest(paints.red, paints.gold, 2))),
  coins7: heap(moved(0, 2, things.openChest(paints.red, paints.gold), 1.06) + at(-34, 34, 0.4) + at(34, 34, 0.4)),
  band: picture(152, 32, rect(0, 0, 152, 32, 16, '#c8323c')),
  line: picture(58, 3, rect(0, 0, 58, 3, 0, '#c8323c')),
  coin: picture(40, 40, moved(20, 20, things.coin(), 0.42)),
  times: picture(
    104,
    104,
    moved(52, 52, around(12, lit('M-12,-40 H12 L0,-51Z', paints.red)) + lit(roundPath(0, 0, 44), paints.red, { depth: 6 })),
  ),
  shelf: picture(750, 20, rect(0, 0, 750, 20, 0, '#a8683a') + rect(0, 0, 750, 5, 0, '#d89a5c') + rect(0, 16, 750, 4, 0, '#4a2418')),
  wall: picture(
    750,
    300,
    rect(0, 0, 750, 300, 0, '#6e3c26') +
      [0, 1, 2, 3, 4].map((board) => rect(board * 150, 0, 3, 300, 0, '#54291a') + rect(board * 150 + 3, 0, 3, 300, 0, '#834a30')).join(''),
  ),
  treasure: picture(
    750,
    150,
    coins(110, 5) +
      coins(375, 4) +
      coins(640, 5) +
      moved(238, 108, things.chest(paints.red, paints.gold, 1), 0.8) +
      moved(512, 108, things.chest(paints.red, paints.gold, 1), 0.8),
  ),
} satisfies Recipes;
