/**
 * A cave in whose middle a tall crystal stands, half full of light; smaller ones grow around it.
 */

import { crystals, disc, down, faded, moved, oval, paints, type Recipes, rays, shape, shine, sky, sparks, specks, stage } from '#art';

/**
 * Light and shadow of the small crystals come from pairs of these; the pair of the left one at the
 * back is swapped on the right.
 */
const { cyan, purple, violet } = paints;
/**
 * The floor of the cave is filled down to here, so it follows the height by itself.
 */
const HIGH = 620;
/**
 * Only the outermost shape of the tall crystal gets this edge. The light and the facets lie inside
 * it without one, or dark lines would cut through the glow.
 */
const ink = 'stroke="#1a1450" stroke-width="4" stroke-linejoin="round"';

/** Its tip at 375, 40, its foot at 496. */
const tall =
  shape('M375,40 L452,134 L436,470 L375,500 L314,470 L298,134Z', down('#7a80d8', '#5a62c8 20%', '#3c4ab0'), ink) +
  shape('M301,196 Q340,182 375,196 T449,196 L436,470 L375,500 L314,470Z', down('#f4feff', '#a8ecff 14%', '#5ab4f4 60%', '#4a62dc')) +
  shape('M375,40 L398,146 L390,492 L375,500 L352,488 L344,146Z', '#ffffff', 'opacity=".26"') +
  shape('M452,134 L398,146 L390,492 L436,470Z', '#2a3a98', 'opacity=".22"') +
  shape('M298,134 L344,146 L398,146 L452,134', 'none', 'stroke="#d8f4ff" stroke-width="3" opacity=".7"');

/**
 * The two crystals at the back are faded to push them into the distance. Those beside the middle
 * are painted before the tall one, which therefore stands in front of them. Each pale oval at 288
 * has a darker, slightly larger one 6 below, painted first as its shadow. The exclamation marks
 * are needed because the pairs are typed as plain lists of numbers.
 */
export default {
  'crystalHall.jpg': stage(
    HIGH,
    '#171248',
    sky(HIGH, '#1a1450', '#3a3aa0 52%', '#2a2478'),
    shine(375, 270, 380, '#7ac8ff', 'b0'),
    rays(375, 270, 420, '#c8ecff', 16, 0.16),
    faded(0.45, moved(110, 350, crystals(1.3, violet, purple)) + moved(650, 350, crystals(1.3, purple, violet))),
    shape(`M0,392 Q375,330 750,392 V${HIGH} H0Z`, down('#3c3698', '#221c68')),
    faded(0.3, oval(375, 480, 330, 60, 'none', 'stroke="#a8dcff" stroke-width="3"')),
    oval(375, 486, 190, 32, '#120e40', 'opacity=".55"'),
    moved(262, 492, crystals(1.5, cyan, violet)) + moved(490, 492, crystals(1.5, cyan, purple)),
    tall,
    [
      [150, 288],
      [600, 288],
    ]
      .map(
        ([x, y]) =>
          oval(x!, y! + 6, 74, 16, '#120e40', 'opacity=".5"') + oval(x!, y!, 72, 14, '#8ad8ff', 'stroke="#d8f4ff" stroke-width="3"'),
      )
      .join(''),
    specks(30, 560, 50, 6),
    sparks('352,96,12 420,230,9 250,300,7 520,320,7 90,80,7 670,110,8') + disc(375, 60, 3, '#ffffff'),
  ),
} satisfies Recipes;
