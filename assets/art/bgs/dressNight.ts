/**
 * A roof in the moonlight, where somebody in a new dress has all eyes on her: behind the page, and
 * on a whole screen.
 */

import { bough, disc, down, line, moon, moved, type Recipes, rect, roofs, sky, sparks, specks, stage, times, wisp } from '#art';

/** The ridge with its round tiles, from `top` down. */
const ridge = (top: number, high: number) =>
  rect(0, top, 750, high - top, 0, down('#5a58b0', '#2c2868')) +
  line(`M0,${top} H750`, '#b8bcff', 4) +
  times(16, (at) => disc(at * 50, top + 44, 20, '#403c8c') + disc(at * 50, top + 44, 12, '#6c6cc4')) +
  line(`M0,${top + 20} H750`, '#24205c', 4);

const night = (high: number, roof: number, size: number) =>
  stage(
    high,
    '#1c1436',
    sky(high, '#0c1036', '#262a74 45%', '#5c4ea4'),
    specks(0, roof, 70, 7),
    moon(375, roof - 1.26 * size, size, '#a8b8ff'),
    wisp(130, roof - 250, 1.3),
    wisp(640, roof - 420, 1.5),
    roofs(roof + 6, 150, '#2a2060', 5),
    ridge(roof, high),
    moved(-10, roof - 2.14 * size, bough()),
    sparks('96,420,9 655,240,8 690,520,10'),
  );

export default {
  'dressNight.jpg': night(800, 710, 262),
  'dressNightTall.jpg': night(1624, 1270, 352),
} satisfies Recipes;
