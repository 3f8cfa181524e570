/** The sky under which heroes are born, and the basin in which two fates become one. */

import {
  around,
  disc,
  dusk,
  glow,
  hill,
  LINE,
  line,
  moved,
  oval,
  paints,
  type Recipes,
  RISE,
  rays,
  risen,
  shape,
  shine,
  sky,
  sparks,
  specks,
  stage,
  wisp,
} from '#art';

/**
 * Paints three skies: a tall one with a band of stars, one above a basin, and a low strip with
 * seven joined stars. The basin is drawn flat and round first and is laid down when it goes into
 * its picture.
 */
const milkyWay = [
  [0.5, 420, 90],
  [0.35, 340, 60],
]
  .map(
    ([opacity, wide, tall]) =>
      `<g opacity="${opacity}" transform="translate(410 250) rotate(-24)">${oval(0, 0, wide!, tall!, glow('#b898f0a0', '#8a70d000'))}</g>`,
  )
  .join('');

/**
 * Down the right side of the big circle, then back up in two small arcs. The lower one swells to
 * the left and the upper one cuts in from the right, which gives the half its head and its tail.
 */
const half = 'M0,-104 A104,104 0 0 1 0,104 A52,52 0 0 1 0,0 A52,52 0 0 0 0,-104Z';
const basin =
  disc(0, 8, 252, '#1a0c28') +
  disc(0, 0, 250, paints.gold[1], `stroke="${LINE}" stroke-width="4"`) +
  disc(0, 0, 232, glow('#4a3488', '#1c1648')) +
  around(8, line('M-24,-196 H24 M-24,-182 H-5 M5,-182 H24 M-24,-168 H24', '#e8c878', 7, 'opacity=".75"')) +
  disc(0, 0, 104, '#9a62e0', `stroke="#ffe0a0" stroke-width="5"`) +
  shape(half, '#f4a83c') +
  disc(0, -52, 15, '#f4a83c') +
  disc(0, 52, 15, '#9a62e0');

/**
 * Squeezed to .42, the basin's radius of 250 becomes 105, so around y 408 it reaches from 303 to
 * 513. In the strip, the line and the sparks name the same seven points, so a star has to be moved
 * in both.
 */
export default {
  'dipper.jpg': risen(
    stage(
      702,
      '#2c1c50',
      sky(702, '#0c0e34', '#2a2468 45%', '#5c4090 78%', '#a86a9c'),
      specks(0, 600, 130, 6) + milkyWay,
      hill(120, 560, 300, 702, '#4a3478') + hill(640, 590, 280, 702, '#432e70') + hill(190, 640, 330, 702, '#2c2050', true),
      sparks('300,120,6 566,150,7 600,380,6 420,470,5'),
    ),
    '#0c0e34',
    specks(0, RISE, 90, 3) + wisp(190, 330) + sparks('560,270,8 120,220,6 420,350,6'),
  ),
  'fusion.jpg': stage(
    592,
    '#2a1438',
    sky(592, '#141238', '#44245c 60%', '#7c3c64'),
    specks(0, 420, 60, 5) + shine(375, 300, 330, '#f0a070', '80') + rays(375, 300, 330, '#ffd0a0', 14, 0.16),
    `<g transform="translate(375 408) scale(1 .42)">${basin}</g>`,
    shape('M300,408 L322,250 H428 L450,408 Q375,440 300,408Z', '#fff0c0', 'opacity=".2"'),
    sparks('250,330,7 500,320,7 210,150,6 560,170,6') + dusk(592, '#2a1438'),
  ),
  'stars.jpg': stage(
    192,
    '#1a1644',
    sky(192, '#0c0e34', '#2a2468'),
    specks(0, 190, 60, 9),
    moved(0, 0, line('M330,146 L392,118 L444,126 L516,98 L592,60 L676,84 L650,146 L516,98', '#ffe9b0', 3)),
    sparks('330,146,11 392,118,11 444,126,11 516,98,13 592,60,12 676,84,12 650,146,12'),
  ),
} satisfies Recipes;
