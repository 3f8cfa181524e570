/** The orchard of the peaches: one old tree with a crown for each of its five. */

import {
  along,
  crown,
  grounded,
  hill,
  moved,
  type Paint,
  type Recipes,
  risen,
  shape,
  sky,
  specks,
  stage,
  sun,
  tree,
  tuft,
  wisp,
} from '#art';

/**
 * Builds the garden from the far sky to the grass in front. Hills come after the far trees and are
 * painted over their feet, and the crowns come after the boughs and cover where these end. The
 * colour handed to `risen` is the sky's upper tone; change the two together.
 */
const HIGH = 666;
const leaves: Paint = ['#b0e088', '#5ca85c', '#2c6c50'];
const far: Paint = ['#b8dca4', '#8cc094', '#5c9c84'];
const BARK = '#8a5640';

/**
 * Points and widths are paired by position, so both lists need the same length: the trunk starts
 * at 400,650 with 52 and ends at 250,230 with 12. The side boughs begin on or near the trunk in
 * the same BARK, which hides the joints.
 */
const bough = (points: string, widths: string) => shape(along(points, widths), BARK);

export default {
  'orchard.jpg': risen(
    stage(
      HIGH,
      '#2c5c4c',
      sky(HIGH, '#f09c74', '#ffc898 40%', '#fff0c8 70%'),
      sun(640, 170, 46),
      [40, 130, 236, 520, 620, 716].map((x, at) => moved(x, 440, tree(120, far, '#8c7c6c', at + 3))).join(''),
      hill(180, 420, 420, HIGH, '#a4d084') + hill(620, 430, 420, HIGH, '#94c87c') + hill(380, 490, 620, HIGH, '#6cb070', true),
      grounded(400, 640, 190),
      bough('400,650 396,520 372,430 330,330 250,230', '52 40 32 22 12') +
        bough('390,500 280,430 190,370 136,330', '26 20 14 8') +
        bough('392,480 440,380 490,260 516,180', '30 24 16 8') +
        bough('410,500 500,420 560,370 600,340', '24 18 12 8') +
        bough('376,440 384,360 384,260', '24 18 12'),
      moved(386, 110, crown(330, 230, leaves, 4)) +
        moved(228, 146, crown(250, 190, leaves, 9)) +
        moved(540, 130, crown(270, 200, leaves, 15)) +
        moved(130, 296, crown(250, 180, leaves, 21)) +
        moved(606, 300, crown(250, 180, leaves, 27)) +
        moved(384, 250, crown(250, 170, leaves, 33)),
      moved(60, 640, tuft(20, '#3c8860', 3)) + moved(560, 620, tuft(18, '#3c8860', 5)) + moved(690, 650, tuft(22, '#3c8860', 8)),
      specks(300, 640, 40, 6, ['#ffd0d8', '#fff4f0'], 3),
    ),
    '#f09c74',
    wisp(560, 330, 1.2, '#ffe4c8a0') + wisp(180, 380, 0.9, '#ffe4c8a0') + wisp(330, 230, 1, '#ffe4c880') + wisp(640, 130, 0.8, '#ffe4c880'),
  ),
} satisfies Recipes;
