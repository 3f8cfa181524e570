/** Two who meet in a championship: one comes from the red side, the other from the blue one. */

import { disc, down, line, picture, type Recipes, rays, rect, shape, within } from '#art';

/**
 * Draws the picture of the two sides, the sign between them and the bars, which share one gold.
 * Both halves use the same slanting edge, from 430 at the top to 320 at the bottom, and the gold
 * line covers their seam.
 */
const [WIDE, HIGH] = [750, 368];
const GOLD = '#e5b04f';

const half = (path: string, deep: string, middle: string, light: string, x: number) =>
  within(path, shape(path, down(deep, middle)) + rays(x, 250, 340, light, 14, 0.25));

/**
 * The round corners reach 17 inwards, within the 20 kept at each side, so the ends stay round when
 * the bar is stretched.
 */
const fill = (light: string, deep: string) =>
  picture(60, 36, rect(1, 1, 58, 34, 16, down(light, deep), 'stroke="#2b1a26" stroke-width="2"'), { grid: '16,20,16,20' });

export default {
  'versus.jpg': picture(
    WIDE,
    HIGH,
    half(`M0,0 H430 L320,${HIGH} H0Z`, '#5c1424', '#b02c38', '#ff9a70', 180) +
      half(`M430,0 H${WIDE} V${HIGH} H320Z`, '#142a68', '#2c62b0', '#90c8ff', 570) +
      line(`M431,-4 L319,${HIGH + 4}`, GOLD, 8) +
      rect(0, HIGH - 70, WIDE, 70, 0, down('#12081800', '#120818a0')),
  ),
  versus: picture(
    104,
    104,
    disc(52, 52, 48, down('#3c3060', '#15131a'), `stroke="${GOLD}" stroke-width="6"`) +
      '<text x="51" y="69" text-anchor="middle" font-family="Noto Sans SC" font-weight="900" font-size="46" fill="#ffe59e">VS</text>',
  ),
  /** From one match to the next. */
  way: picture(12, 12, rect(0, 0, 12, 12, 2, GOLD), { grid: '2,2,2,2' }),
  barLeft: fill('#f06a5c', '#a82434'),
  barRight: fill('#7ab0f0', '#2c5aa8'),
} satisfies Recipes;
