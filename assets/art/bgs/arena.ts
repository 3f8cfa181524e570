/**
 * The arena in the evening: lanterns over full stands, and at their foot the platform with the
 * gong.
 */

import { chance, crowd, down, gong, hill, line, moved, oval, paperLamp, type Recipes, rect, risen, shine, sky, specks, stage } from '#art';

/**
 * HIGH is the height before the picture is raised. FLOOR is where the ground begins and where the
 * hills have their foot, so these move together.
 */
const [HIGH, FLOOR] = [810, 362];
/**
 * Both the sky and the part added above it take this colour; if they differed, a seam would show
 * between them.
 */
const TOP = '#2a1c50';

/**
 * One source of chance with a fixed start, handed to the three rows of the crowd in turn.
 */
const next = chance(15);

/** 鬼面 stands on it, before the gong. */
const platform =
  moved(64, 0, gong(), 0.72) +
  rect(-110, -4, 260, 26, 4, down('#e0604f', '#8a2434'), 'stroke="#2b1a26" stroke-width="3"') +
  rect(-94, 22, 14, 96, 0, '#5c2438') +
  rect(120, 22, 14, 96, 0, '#5c2438') +
  line('M-84,26 L124,112 M124,26 L-84,112', '#5c2438', 7);

/**
 * The rows go from back to front, each lower and darker than the last. Every second lamp hangs 12
 * lower. The platform comes last because its posts end at 262 + 118 = 380, which is 18 below the
 * edge of the floor, and must lie over it.
 */
export default {
  'arena.jpg': risen(
    stage(
      HIGH,
      '#1a1430',
      sky(HIGH, TOP, '#7a3c74 30%', '#f08a68 50%'),
      specks(0, 160, 40, 5),
      hill(130, 130, 250, FLOOR, '#6a3a66') + hill(640, 110, 280, FLOOR, '#5c3260') + hill(390, 170, 260, FLOOR, '#84476c'),
      line('M-10,130 Q190,204 375,154 T760,134', '#3a2040', 3),
      [60, 170, 290, 410, 530, 650].map((x, at) => moved(x, 156 + (at % 2) * 12, paperLamp(14))).join(''),
      crowd(next, 262, '#6a3c68', 0) + crowd(next, 288, '#54305c', 16) + crowd(next, 314, '#402650', 4),
      rect(0, FLOOR, 750, HIGH - FLOOR, 0, down('#a8627c', '#5c3868 40%', '#2a1c44')),
      rect(0, FLOOR - 4, 750, 8, 0, '#e5b04f'),
      oval(375, 560, 470, 150, 'none', 'stroke="#ffd0b0" stroke-width="4" opacity=".3"') +
        oval(375, 560, 430, 130, 'none', 'stroke="#ffd0b0" stroke-width="2" opacity=".25"'),
      shine(130, 470, 260, '#ffd890', '50'),
      moved(484, 262, platform),
    ),
    TOP,
  ),
} satisfies Recipes;
