/** What lies on the altar of amulets. */

import { across, boxPath, disc, glow, line, lit, moved, paints, picture, type Recipes, rect, shine, things, words } from '#art';

/**
 * Draws three pictures for one screen: a golden bar that fades to nothing at both ends, a dark red
 * tile, and a bronze tile bearing a question mark. Each drawing is a joined string whose later
 * parts cover earlier ones, so the faint charm must come before the question mark.
 */
export default {
  line: picture(
    400,
    26,
    rect(0, 3, 400, 20, 10, across('#ffb84a00', '#ffc86a70 12%', '#ffc86a70 88%', '#ffb84a00')) +
      rect(0, 10, 400, 6, 3, across('#ffe9a800', '#fff3c8 8%', '#fff3c8 92%', '#ffe9a800')),
  ),
  place: picture(110, 110, lit(boxPath(5, 5, 100, 100, 16), ['#6c2438', '#4a1428', '#300c1c'], { depth: 4 })),
  unknown: picture(
    132,
    132,
    disc(66, 66, 64, glow('#fff3c8', '#ffce6290 55%', '#ffb84a00')) +
      lit(boxPath(14, 14, 104, 104, 18), paints.bronze, { depth: 6 }) +
      `<g opacity=".3">${moved(66, 66, things.charm(paints.bronze, paints.gold, ''), 0.8)}</g>` +
      moved(66, 68, words('?', 76, { fill: '#fffdf0', edge: '#5a3010', width: 8, block: true })) +
      line('M30,24 H100', '#ffffff', 3, 'opacity=".4"') +
      shine(100, 30, 14, '#ffffff', '90'),
  ),
} satisfies Recipes;
