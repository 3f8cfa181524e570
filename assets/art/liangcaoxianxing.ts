/** The escort: its carts by quality, what lies over them, and the luck of the road. */

import { cart, down, many, moved, type Paint, picture, type Recipes, rays, shape, shine, things } from '#art';

/**
 * The order matters: a cart is drawn by its position here, 0 for lv up to 4 for hong, and its name
 * plays no part in the drawing.
 */
const QUALITIES = ['lv', 'lan', 'zi', 'cheng', 'hong'] as const;
const [WIDE, HIGH] = [176, 132];

/**
 * The tile runs from 2 to 62, so its stroke of 3 ends at 0.5 and 63.5 and is not cut off by the
 * picture of 64.
 */
const luck = (thing: string, [light, middle, deep]: Paint) =>
  picture(
    64,
    64,
    shape(
      'M8,2 H56 Q62,2 62,8 V56 Q62,62 56,62 H8 Q2,62 2,56 V8 Q2,2 8,2Z',
      down(light, middle, deep),
      'stroke="#1d1921" stroke-width="3"',
    ) + moved(32, 33, thing, 0.46),
  );

/**
 * The dome's path is drawn twice because opacity dims fill and stroke alike: the glass needs .26,
 * its rim .75.
 */
export default {
  ...many('lc', QUALITIES, (_, at) => picture(WIDE, HIGH, moved(80, 76, cart(at)))),
  light: picture(220, 160, shine(110, 80, 108, '#fff0a8', 'd0') + rays(110, 80, 96, '#fff8d8', 12, 0.3)),
  dome: picture(
    200,
    160,
    shape('M4,150 C4,-44 196,-44 196,150 C150,160 50,160 4,150Z', '#8ff0ff', 'opacity=".26"') +
      shape('M4,150 C4,-44 196,-44 196,150 C150,160 50,160 4,150Z', 'none', 'stroke="#d8ffff" stroke-width="4" opacity=".75"'),
  ),
  double: luck(things.ingots(), ['#ffd070', '#d88428', '#8c4414']),
  wind: luck(things.feather(), ['#8cc8f8', '#3c7cc0', '#1c4478']),
  pocket: luck(things.purse(), ['#8cdca0', '#3c9460', '#1c5438']),
  eyes: luck(things.spyglass(), ['#c8a0f0', '#8050b8', '#482878']),
  dome_sign: luck(things.shield(), ['#a8f0f8', '#48a8c0', '#1c6078']),
} satisfies Recipes;
