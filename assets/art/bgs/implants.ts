/** A square of the neon street, with the plate on which the man of tin lets himself be mended. */

import { moved, neonStreet, oval, type Recipes, shine, sparks, specks, stage } from '#art';

const FOOT = 506;

export default {
  'implants.jpg': stage(
    592,
    '#1a1440',
    moved(0, -250, neonStreet().drawing),
    shine(375, 270, 300, '#7a5cff', '90'),
    oval(375, FOOT + 16, 216, 44, '#0e0c2a'),
    oval(375, FOOT, 212, 42, '#2c2668', 'stroke="#4ce0f0" stroke-width="5"'),
    oval(375, FOOT, 176, 33, 'none', 'stroke="#a8f8ff" stroke-width="2" stroke-dasharray="14 12" opacity=".8"'),
    shine(375, FOOT, 200, '#4ce0f0', '50'),
    specks(40, 520, 40, 8, ['#ffc8e4', '#a8f0ff']) + sparks('150,120,8 612,150,9 90,420,7 668,400,7'),
  ),
} satisfies Recipes;
