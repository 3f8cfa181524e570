/**
 * A guild's court on an autumn evening, without its houses, and the banners of all guilds over its
 * wall.
 */

import {
  chance,
  clouds,
  down,
  glow,
  heroAt,
  line,
  moved,
  oval,
  type Paint,
  paints,
  peaks,
  picture,
  type Recipes,
  rect,
  risen,
  shape,
  shine,
  specks,
  stage,
  things,
  times,
  tree,
  wisp,
} from '#art';

/**
 * Draws a tall court and a low welcome strip from shared parts. Maple and wall serve both, while
 * court and fallen belong to the tall one, where almost everything is measured from GROUND and
 * HIGH. In both, the trees come before the wall, which hides their feet, and the ground or board
 * then covers the foot of the wall.
 */
const HIGH = 1754;
/** Where the court's ground begins; the screen's own picture begins 210 further down. */
const GROUND = 780;

const autumn: Paint = ['#ffb45c', '#ec7040', '#a83c30'];
const amber: Paint = ['#ffd878', '#f09a3c', '#b0582c'];

/**
 * The seed picks the paint as well as going to tree: odd seeds are autumn, even ones amber. Seeds
 * 1, 4, 6 and 3 therefore give autumn, amber, amber, autumn, in the court and in the welcome
 * alike.
 */
const maple = (x: number, y: number, size: number, seed: number) => moved(x, y, tree(size, seed % 2 ? autumn : amber, '#4a2c3a', seed));

/** White wall with a tiled edge. */
const wall = (y: number, high: number) =>
  rect(0, y, 750, high, 0, down('#f6ead6', '#d8bfa4')) +
  rect(0, y - 16, 750, 20, 0, down('#4a6288', '#2c3a5c')) +
  line(`M0,${y + 5} H750`, '#e5b04f', 4) +
  line(
    times(31, (at) => `M${at * 25},${y - 15} v18`),
    '#22304c',
    2.4,
  );

/** Stones in rings around the middle. */
const court = (y: number) =>
  rect(0, y, 750, HIGH - y, 0, down('#dcc4a8', '#b896a0 45%', '#5c4878')) +
  line(
    times(9, (at) => `M0,${y + 26 + at * at * 13} H750`),
    '#8a6a78',
    2,
    'opacity=".4"',
  ) +
  times(4, (at) => oval(375, y + 320, 190 + at * 62, 74 + at * 25, 'none', 'stroke="#a07c80" stroke-width="3" opacity=".5"')) +
  oval(375, y + 320, 250, 100, glow('#c8a0ff70', '#c8a0ff00'));

/**
 * Scatters leaves between top and bottom; the court asks for 60 between 800 and 1574.
 */
const fallen = (top: number, bottom: number, many: number, seed: number) => {
  // A source of its own for each call. Every leaf takes five numbers, in the order in which the
  // arguments are evaluated: x, y, colour, size, turn. Changing that order moves the whole
  // scatter.
  const next = chance(seed);
  return times(many, () =>
    moved(
      Math.round(next() * 750),
      Math.round(top + next() * (bottom - top)),
      shape('M0,0 Q6,-8 13,0 Q6,6 0,0Z', next() > 0.5 ? '#f08a40' : '#ffc45c'),
      0.7 + next() * 0.6,
      Math.round(next() * 360),
    ),
  );
};

/**
 * The court's wall runs from 720 to 794, and the court laid over it from 780 hides its last 14.
 * The welcome's wall ends at 300 behind the board that starts at 268. Its sky begins with the same
 * #7ab0d0 that is passed to risen, so change both together.
 */
export default {
  'guildCourt.jpg': picture(
    750,
    HIGH,
    rect(0, 0, 750, GROUND, 0, down('#4a78b0', '#8cbcd8 38%', '#f4d8b0 78%', '#ffe6bc')) +
      clouds(750, 120, 420, '#ffffff', 4, 6) +
      peaks(750, GROUND - 40, 430, '#7896b8', '#d8d8cc', 9, 5) +
      peaks(750, GROUND, 290, '#5c7c9c', '#c4b8a8', 3, 6) +
      maple(70, GROUND - 20, 250, 1) +
      maple(220, GROUND - 30, 190, 4) +
      maple(560, GROUND - 30, 200, 6) +
      maple(700, GROUND - 20, 260, 3) +
      wall(GROUND - 60, 74) +
      court(GROUND) +
      fallen(GROUND + 20, HIGH - 180, 60, 8),
  ),
  'guildWelcome.jpg': risen(
    stage(
      300,
      '#3a2440',
      rect(0, 0, 750, 300, 0, down('#7ab0d0', '#f4d8b0')) +
        maple(60, 250, 190, 1) +
        maple(240, 250, 170, 4) +
        maple(520, 250, 170, 6) +
        maple(700, 250, 200, 3) +
        wall(226, 74),
      shine(610, 150, 190, '#fff0c0', 'a0') + heroAt(610, 366, 1002, [-0.68, 0.68]),
      rect(0, 268, 750, 40, 0, down('#b8683c', '#6a3428')) + line('M0,268 H750', '#f0b070', 5),
      moved(420, 236, things.teapot(), 0.9) +
        moved(330, 252, things.teaCup(paints.white), 0.5) +
        moved(270, 252, things.teaCup(paints.white), 0.5),
      specks(20, 280, 20, 4),
    ),
    '#7ab0d0',
    wisp(180, 250) + wisp(520, 130) + wisp(330, 380),
  ),
} satisfies Recipes;
