/** A red wall with golden silk, where the names of generous people hang. */

import { curtain, disc, down, line, moved, paperLamp, type Recipes, rect, shine, slabs, stage, times, wall } from '#art';

/**
 * Paints a single wall with a silk scroll, lamps, floor and curtains, from back to front. EDGE is
 * the height of the picture, and FLOOR is where the wall ends and the slabs begin.
 */
const [EDGE, FLOOR] = [700, 470];

/** Rows of names that nobody can read from here. */
const names = (x: number, y: number) =>
  times(6, (at) => line(`M${x + at * 34},${y} v${130 - (at % 3) * 22}`, '#c8842c', 7, 'opacity=".55" stroke-dasharray="14 9"'));

/**
 * The silk spans 116 to 348. The rods, at 102 to 120 and 342 to 360, come after it and hide both
 * its ends. The names keep to x 290 to 460, evenly around the middle at 375.
 */
export default {
  'donors.jpg': stage(
    EDGE,
    '#3a1020',
    wall(FLOOR, ['#c0464a', '#8a2840'], '#6e1c30'),
    shine(375, 240, 330, '#ffd890', '70'),
    rect(215, 116, 320, 232, 4, down('#fff2b8', '#f0b040'), 'stroke="#8a4a1c" stroke-width="4"') + names(290, 150),
    rect(195, 102, 360, 18, 8, '#e5b04f', 'stroke="#4a1c1c" stroke-width="3"') +
      rect(195, 342, 360, 18, 8, '#e5b04f', 'stroke="#4a1c1c" stroke-width="3"'),
    disc(195, 111, 12, '#ffe08a', 'stroke="#4a1c1c" stroke-width="3"') + disc(555, 111, 12, '#ffe08a', 'stroke="#4a1c1c" stroke-width="3"'),
    moved(130, 90, paperLamp(30)) + moved(620, 90, paperLamp(30)),
    slabs(FLOOR, EDGE, ['#b87a78', '#5a2c44'], '#3a1828', 0.3),
    curtain(0, 420, undefined, 1) + curtain(750, 420, undefined, -1),
  ),
} satisfies Recipes;
