/** An open book out of which light comes, between dark shelves. */

import { down, line, type Recipes, rays, rect, shape, shine, sky, specks, stage } from '#art';

/**
 * The pages are written with the same number, 502, as their lower edge and must follow when this
 * changes.
 */
const HIGH = 502;

/**
 * Light is painted before the pages, which hide its lower half, so it seems to rise from the fold
 * at 375, 440. The pages run from -20 to 770, so their outer strokes fall outside the picture.
 */
export default {
  'challengeBook.jpg': stage(
    HIGH,
    '#1a1030',
    sky(HIGH, '#1c1238', '#4c2450 60%', '#7c3454'),
    rect(0, 70, 120, 300, 0, '#2c1c44') + rect(630, 70, 120, 300, 0, '#2c1c44'),
    line('M0,140 H120 M0,220 H120 M0,300 H120 M630,140 H750 M630,220 H750 M630,300 H750', '#54345c', 8),
    rays(375, 420, 460, '#ffd8a0', 18, 0.35) + shine(375, 380, 320, '#ffb080', '80'),
    specks(40, 380, 50, 5, ['#ffe8c0'], 3),
    shape('M375,440 C300,392 120,396 20,420 L-20,502 H375Z', down('#fff4dc', '#d8bc90'), 'stroke="#5c2a34" stroke-width="5"') +
      shape('M375,440 C450,392 630,396 730,420 L770,502 H375Z', down('#fff0d0', '#d0b084'), 'stroke="#5c2a34" stroke-width="5"'),
  ),
} satisfies Recipes;
