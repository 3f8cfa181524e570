/**
 * A terrace above the city at night, where a line-up takes its places. Wide enough for tablets;
 * below it comes a window.
 */

import { down, glow, hill, moon, moved, oval, picture, type Recipes, rect, roofs, sky, slabs, sparks, specks, times, wisp } from '#art';

/** It is drawn as wide as all scenes, and enlarged. */
const SIZE = 1.6;
const RAIL = 176;
const FOOT = 438;

const balustrade =
  times(26, (at) => rect(at * 30 - 4, RAIL - 22, 8, 26, 2, down('#8a68b8', '#54387e'))) +
  rect(0, RAIL - 27, 750, 7, 2, down('#b48ad8', '#6a4896')) +
  rect(0, RAIL + 1, 750, 6, 0, '#3a2460') +
  times(7, (at) => rect(at * 120 + 8, RAIL - 36, 15, 43, 3, down('#c49ae0', '#5e3f8a')));

export default {
  'img_buzhen.jpg': picture(
    750 * SIZE,
    700,
    moved(
      0,
      0,
      sky(RAIL + 10, '#1a1446', '#44286e 55%', '#96508a') +
        specks(0, 110, 70, 4) +
        moon(512, 104, 20, '#e8a0c0') +
        wisp(210, 104, 0.7, '#c890c050') +
        wisp(470, 128, 0.6, '#c890c050') +
        hill(180, 96, 190, RAIL, '#3c2668') +
        hill(420, 84, 170, RAIL, '#44296e') +
        hill(650, 100, 190, RAIL, '#3a2464') +
        [0, 375].map((x) => moved(x, RAIL - 8, roofs(0, 60, '#2c1c50', 9 + x, 7), 0.5)).join('') +
        slabs(RAIL + 6, FOOT, ['#5c4688', '#2c2050'], '#1c1438') +
        oval(375, 290, 260, 120, glow('#ffb87070', '#f0906838 50%', '#f0906800')) +
        balustrade +
        sparks('262,140,4 410,120,3'),
      SIZE,
    ),
  ),
} satisfies Recipes;
