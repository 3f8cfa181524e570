/**
 * What stands in the neon market: its counter, the silk for a thing, and the band on which
 * something new is shown.
 */

import { disc, down, grounded, line, lit, moved, paints, picture, type Recipes, rect, roundPath, shine, things } from '#art';

const [CYAN, PINK] = ['#4ce0f0', '#ff5aa8'];

/** A tube of light along an edge. */
const tube = (y: number, wide: number, color: string) =>
  line(`M0,${y}H${wide}`, `${color}60`, 12) + line(`M0,${y}H${wide}`, color, 5) + line(`M0,${y}H${wide}`, '#ffffff', 2);

const WARES = { width: 690, height: 220, foot: 200 };
/** A thing that stands on the counter. */
const ware = (x: number, thing: string, size = 1.3) => grounded(x, WARES.foot, 40 * size) + moved(x, WARES.foot - 46 * size, thing, size);

export default {
  counter: picture(
    64,
    172,
    rect(0, 0, 64, 172, 0, down('#3a2c6c', '#1e163c')) + rect(0, 0, 64, 22, 0, down('#6a54a8', '#4a3a80')) + tube(28, 64, CYAN),
    { grid: '40,8,8,8' },
  ),
  wares: picture(
    WARES.width,
    WARES.height,
    shine(92, 130, 110, '#ffb45c', 'b0') +
      ware(92, things.lamp(), 1.4) +
      ware(214, things.scales(), 1.25) +
      ware(490, things.jar(), 1.2) +
      ware(606, things.orb(), 1.3) +
      shine(606, 130, 70, '#9adcff', '50'),
  ),
  silk: picture(210, 60, lit(roundPath(105, 30, 100, 25), paints.red, { depth: 6 })),
  band: picture(64, 178, rect(0, 6, 64, 166, 0, down('#241a5cf4', '#120c30f4')) + tube(8, 64, PINK) + tube(170, 64, PINK), {
    grid: '30,8,30,8',
  }),
  heart: picture(44, 42, lit('M22,38 C-8,18 2,2 13,3 C18,3 21,7 22,10 C23,7 26,3 31,3 C42,2 52,18 22,38Z', paints.red, { depth: 3 })),
  dot: picture(18, 18, disc(9, 9, 8, '#ffffff')),
} satisfies Recipes;
