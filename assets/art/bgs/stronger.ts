/** Where heroes train beside a fence, with a straw man who has been hit often. */

import { ball, heroAt, hill, line, meadow, moon, moved, paints, type Recipes, risen, rod, shine, sky, stage, times, wisp } from '#art';

const EDGE = 262;
const straw = ['#ffe7a0', '#dba84e', '#8e5c28'] as const;

const strawMan =
  rod('M0,66 V-60', paints.wood, 9) +
  times(7, (at) => line(`M0,-66 l${(at - 3) * 8},-26`, '#dba84e', 3)) +
  rod('M-44,-22 H44', straw, 13) +
  rod('M0,-24 V32', straw, 44) +
  line('M-22,-10 H22 M-22,16 H22', '#a8442c', 4) +
  ball(0, -54, 23, straw) +
  line('M-12,-62 l8,8 m0,-8 l-8,8 M4,-62 l8,8 m0,-8 l-8,8 M-7,-41 q7,-6 14,0', '#2b1c2c', 3);

const fence =
  line('M0,176 H750 M0,206 H750', '#3a1c34', 15) +
  line('M0,175 H750 M0,205 H750', '#a8623a', 9) +
  times(7, (at) => rod(`M${20 + at * 116},244 V152`, paints.wood, 15));

export default {
  'stronger.jpg': risen(
    stage(
      EDGE,
      '#3a1c38',
      sky(EDGE, '#2c2a62', '#84488a 52%', '#f0a07c'),
      shine(430, 170, 250, '#ffc890', '80'),
      hill(120, 108, 260, 216, '#6a3c78') + hill(560, 96, 300, 216, '#5a3470', true),
      meadow(206, EDGE, ['#a8624e', '#5c2c44']),
      fence,
      // On tablets the picture loses an eighth above and below, on long phones a little at both
      // sides.
      moved(436, 164, strawMan, 0.88),
      heroAt(562, 224, 1903, 0.44),
    ),
    '#2c2a62',
    moon(486, 312, 40) + wisp(400, 366, 1.1) + wisp(150, 320, 0.8) + wisp(610, 250),
  ),
} satisfies Recipes;
