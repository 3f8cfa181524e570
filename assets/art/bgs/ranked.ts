/** The night in which one's own lantern hangs, with those of others far away. */

import { disc, faded, hill, moved, type Paint, paints, type Recipes, rays, risen, shine, sky, specks, stage, things } from '#art';

/**
 * The ground hangs on it: a disc of radius 520 around HIGH + 420 reaches up to HIGH - 100, here
 * 662.
 */
const HIGH = 762;
const TOP = '#14103a';
/**
 * Rays and glow share this centre; the far lanterns are placed by hand and do not follow it.
 */
const MIDDLE = { x: 375, y: 300 };
const { silver, gold, jade, bronze, violet } = paints;

/**
 * Fading the whole lantern at once keeps its colours in balance, and the small sizes add to the
 * distance.
 */
const far = (x: number, y: number, size: number, paint: Paint) => faded(0.55, moved(x, y, things.gradeLantern(paint), size));

export default {
  'ranked.jpg': risen(
    stage(
      HIGH,
      '#120c30',
      sky(HIGH, TOP, '#2c2470 46%', '#5a3c94'),
      specks(0, 560, 60, 8),
      rays(MIDDLE.x, MIDDLE.y, 520, '#c8b0ff', 18, 0.22),
      shine(MIDDLE.x, MIDDLE.y, 330, '#ffe8b0', '60'),
      far(86, 200, 0.8, silver) +
        far(664, 210, 0.86, jade) +
        far(170, 348, 0.42, bronze) +
        far(606, 372, 0.42, violet) +
        far(70, 420, 0.4, gold),
      hill(120, 640, 340, HIGH, '#241a52') + hill(640, 620, 320, HIGH, '#1e1648') + disc(375, HIGH + 420, 520, '#181040'),
    ),
    TOP,
  ),
} satisfies Recipes;
