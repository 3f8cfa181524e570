/** The lucky box with its nine compartments, and the night in which it shines. */

import { across, down, moved, picture, type Recipes, rays, rect, shine, specks, times } from '#art';

/**
 * Draws the box out of a lid and a body that share the measures below. The lid's paths reach 20
 * and 30 pixels below LID, and `body` is painted after it, so the chest hides that seam.
 */
const EDGE = 'stroke="#3a1420" stroke-width="5"';
const [WIDE, HIGH, LID] = [690, 930, 270];
const CELL = 158;

const lid =
  `<path d="M36,${LID + 30} V96 Q36,64 70,58 Q345,-40 620,58 Q654,64 654,96 V${LID + 30}Z" fill="${down('#ffe08a', '#d8963c')}" ${EDGE}/>` +
  `<path d="M62,${LID + 20} V106 Q62,84 86,79 Q345,-8 604,79 Q628,84 628,106 V${LID + 20}Z" fill="${down('#5a2c88', '#341850')}" ${EDGE}/>`;

const compartment = rect(0, 0, CELL - 10, CELL - 10, 16, down('#2c1648', '#452468'), 'stroke="#7a4ca8" stroke-width="4"');

/**
 * The nine cells run row by row, a CELL apart: number 5 has column 2 and row 1 and lands at 429,
 * 472. The grid leaves 30 pixels at the panel's sides and 15 above and below.
 */
const body =
  rect(6, LID, WIDE - 12, HIGH - LID - 6, 26, down('#ffd67a', '#c87c30 70%', '#a85c24'), EDGE) +
  rect(78, LID + 24, 534, 504, 20, across('#24103c', '#3c1e5c', '#24103c'), EDGE) +
  times(9, (at) => moved(108 + (at % 3) * CELL + 5, LID + 39 + Math.floor(at / 3) * CELL + 5, compartment)) +
  [20, WIDE - 46].map((x) => rect(x, LID + 210, 26, 110, 6, down('#f0646c', '#a01c34'), EDGE)).join('');

export default {
  'boxNight.jpg': picture(
    750,
    1624,
    rect(0, 0, 750, 1624, 0, down('#1c1038', '#40205c 50%', '#1c1038')) +
      rays(375, 760, 1000, '#c890ff', 24, 0.16) +
      shine(375, 760, 560, '#a860e0', '80') +
      specks(40, 700, 70, 8),
  ),
  'luckyBox.webp': picture(WIDE, HIGH, lid + body),
} satisfies Recipes;
