/** The places of gems in a hero's equipment, and the prism in which their light meets. */

import { across, corners, glow, line, lit, moved, paints, picture, polygon, type Recipes, shape, shine } from '#art';

const { white, gold } = paints;
const hexagon = polygon(corners(6, 56));
const inner = polygon(corners(6, 46));

/** Eight-sided, with faces in pale colours. */
const prism =
  shine(0, 0, 190, '#ffffff', 'd0') +
  lit(
    polygon([
      [0, -110],
      [46, -70],
      [66, 0],
      [46, 70],
      [0, 110],
      [-46, 70],
      [-66, 0],
      [-46, -70],
    ]),
    white,
    {
      depth: 10,
      inside:
        shape('M0,-110 L-46,-70 L-22,-30Z', '#fff3c8') +
        shape('M0,-110 L46,-70 L22,-30Z', '#e4d4ff') +
        shape('M66,0 L46,70 L22,36Z', '#bdeaff') +
        shape('M-66,0 L-46,70 L-22,36Z', '#ffd0e4') +
        shape('M0,110 L-46,70 L-22,36Z', '#c8f4d8') +
        shape('M0,110 L46,70 L22,36Z', '#d4dcff'),
      over: line(
        'M0,-110 L-22,-30 L-22,36 L0,110 L22,36 L22,-30Z M-46,-70 L-22,-30 L22,-30 L46,-70 M-46,70 L-22,36 L22,36 L46,70 M-66,0 L-22,-30 M-66,0 L-22,36 M66,0 L22,-30 M66,0 L22,36',
        '#ffffff',
        2.4,
      ),
    },
  );

/** From each piece of equipment to its gem. */
const threads = ['M88,196 L222,236', 'M662,196 L528,236', 'M88,548 L222,508', 'M662,548 L528,508']
  .map((way) => line(way, '#3a1e10', 8) + line(way, '#ffce62', 4))
  .join('');

export default {
  // Tinted with the colour of its quality; the golden frame lies over it.
  ground: picture(116, 116, moved(58, 58, shape(inner, glow('#ffffff', '#9a9a9a')))),
  frame: picture(116, 116, moved(58, 58, lit(`${hexagon} ${polygon([...corners(6, 44)].reverse())}`, gold, { depth: 3 }))),
  empty: picture(116, 116, moved(58, 58, lit(hexagon, ['#3a3478', '#241e58', '#14103a'], { depth: 5 }))),
  ray: picture(150, 60, shape('M0,18 L150,0 V60 L0,42Z', across('#ffffffe0', '#ffffff10'))),
  prism: picture(750, 700, threads + moved(375, 372, prism)),
} satisfies Recipes;
