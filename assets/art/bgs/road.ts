/** The road of the campaign at dusk: a flag stands wherever a fight was won. */

import {
  dusk,
  fir,
  hill,
  line,
  moon,
  moved,
  paints,
  type Recipes,
  shape,
  sky,
  sparks,
  specks,
  stage,
  stoneLamp,
  tuft,
  warFlag,
  wisp,
} from '#art';

/**
 * The green hills end 30 and 40 below it, but the road is drawn to a written 260 and does not
 * follow.
 */
const HIGH = 260;
/**
 * The size has to grow with y to look nearer: the flags go from 0.32 at 158 to 0.86 at 236.
 */
const won = (x: number, y: number, size: number) => moved(x, y, warFlag(paints.red), size);

/**
 * Far hills come first, then the green ones, the road on them, and the flags on the road. The road
 * narrows from 120 at the lower edge to 12 at its far end, which gives the depth that the sizes of
 * the flags must match.
 */
export default {
  'road.jpg': stage(
    HIGH,
    '#17263a',
    sky(HIGH, '#27306a', '#6a5a9c 45%', '#e59a86 90%'),
    specks(0, 90, 34, 7),
    moon(612, 66, 40, '#ffe2b0') + wisp(470, 52, 0.8, '#ffe0d060') + wisp(700, 96, 0.9, '#ffe0d050') + wisp(260, 40, 0.7, '#ffe0d040'),
    hill(560, 104, 260, HIGH, '#5c5a92') + hill(330, 124, 260, HIGH, '#4f5388') + hill(740, 118, 200, HIGH, '#4a4e80'),
    hill(640, 150, 330, HIGH + 30, '#3f7c6c', true) + hill(150, 166, 380, HIGH + 40, '#356b62', true),
    shape(
      'M470,260 C520,216 690,214 648,186 C620,168 560,172 574,153 L586,153 C580,168 690,164 700,190 C712,222 600,226 590,260Z',
      '#e8c890',
    ),
    line('M486,256 C530,222 690,216 656,188', '#fff0c8', 2.5, 'opacity=".6"'),
    won(560, 158, 0.32) + won(618, 178, 0.46) + won(672, 200, 0.62) + won(462, 236, 0.86),
    moved(440, 200, fir(40, ['#4f9a78', '#2f6f5c', '#1d4a44'])) + moved(398, 214, fir(52, ['#4f9a78', '#2f6f5c', '#1d4a44'])),
    moved(724, 200, stoneLamp(), 0.5) + moved(690, 250, tuft(22, '#2d6154', 3)) + moved(520, 200, tuft(14, '#2d6154', 5)),
    sparks('600,120,5 500,96,4') + dusk(HIGH, '#17263a'),
  ),
} satisfies Recipes;
