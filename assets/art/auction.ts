/**
 * What stands in the auction house: the desk with its gavel, the seal of a sale, and the marks of
 * listings.
 */

import { disc, down, line, lit, moved, paints, picture, type Recipes, rect, roundPath, shape, words } from '#art';

/**
 * Paints the furniture of a sale and small labels that share one form, so a listing's state shows
 * only in its word and colours. The frame is inset by 1.5 because half of its stroke of 2 lies
 * outside the rectangle: it ends at 0.5 and 63.5, within the width of 64.
 */
const plate = (word: string, ...colors: string[]) =>
  picture(
    64,
    34,
    rect(1.5, 1.5, 61, 31, 9, down(...colors), 'stroke="#fff0c8" stroke-width="2"') +
      moved(32, 17, words(word, 22, { fill: '#ffffff', width: 0, block: true })),
  );

/** Its head lies on the point 0, 0, from where it is lifted. */
const gavel =
  lit('M10,-5 H92 Q98,0 92,5 H10Z', paints.wood, { depth: 4 }) +
  lit('M-22,-30 H22 Q28,0 22,30 H-22 Q-28,0 -22,-30Z', paints.wood, { depth: 7 }) +
  rect(-25, -22, 50, 8, 3, '#e5b04f') +
  rect(-25, 14, 50, 8, 3, '#e5b04f');

/**
 * The gavel's origin lands on 34, 38, the middle of its head. Its bands reach 25 to the left and
 * its head 30 up, so they begin at x 9 and y 8, inside the picture. Whoever changes that offset
 * also moves the point around which the head lies.
 */
export default {
  desk: picture(
    430,
    74,
    shape('M6,16 H424 L430,74 H0Z', down('#a85a34', '#6a3020'), 'stroke="#2a1018" stroke-width="3"') +
      rect(0, 4, 430, 18, 7, down('#d08a4c', '#a8623a'), 'stroke="#2a1018" stroke-width="3"') +
      line('M10,9 H420', '#f4c07a', 2) +
      rect(24, 32, 382, 34, 6, 'none', 'stroke="#e5b04f" stroke-width="2.5"'),
  ),
  block: picture(96, 30, lit(roundPath(48, 15, 44, 12), paints.wood, { depth: 5 })),
  gavel: picture(140, 76, moved(34, 38, gavel)),
  sold: picture(
    132,
    132,
    moved(
      66,
      66,
      disc(0, 0, 58, '#c81f2ee0', 'stroke="#ffd0c0" stroke-width="4"') +
        disc(0, 0, 48, 'none', 'stroke="#ffd0c0" stroke-width="2"') +
        words('成交', 42, { fill: '#fff0e0', width: 0, block: true }),
      1,
      -12,
    ),
  ),
  protected: plate('保护', '#5aa0e8', '#2c5fb0'),
  published: plate('公示', '#f4a04c', '#c0601c'),
  own: plate('我的', '#5fb8ac', '#2c6f78'),
  bought: plate('购买', '#a8683a', '#7a4420'),
  gain: plate('卖出', '#3f9a5c', '#1c6b40'),
} satisfies Recipes;
