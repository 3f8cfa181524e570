/** The library of skills: among its shelves a great book lies open, and light rises from it. */

import {
  across,
  bookshelf,
  moon,
  moved,
  paperLamp,
  type Recipes,
  RISE,
  rect,
  risen,
  roundWindow,
  shape,
  shine,
  sky,
  sparks,
  specks,
  stage,
} from '#art';

const ink = 'stroke="#3a1022" stroke-width="3" stroke-linejoin="round"';

/** Its pages are left to what is written on them. */
const book =
  shape('M88,62 H662 L670,322 H80Z', '#8a2438', ink) +
  shape('M375,60 C310,38 190,38 102,52 L94,302 C190,290 310,292 375,312 Z', '#fffaf0', ink) +
  shape('M375,60 C440,38 560,38 648,52 L656,302 C560,290 440,292 375,312 Z', '#f8eed8', ink) +
  shape('M331,49 Q360,52 375,60 V312 Q360,303 331,299Z', across('#c89a5c00', '#c89a5c90')) +
  shape('M419,49 Q390,52 375,60 V312 Q390,303 419,299Z', across('#c89a5c90', '#c89a5c00')) +
  shape('M365,306 H385 V352 L375,343 L365,352Z', '#c8283a', ink);

/** Seen on long screens only: the shelves go on to both sides of a window. */
const above =
  [0, 3].map((at) => moved(196 + at * 188, RISE - 20, bookshelf(196, 4, 9 + at))).join('') +
  rect(0, 0, 750, RISE, 0, '#1c1230', 'opacity=".5"') +
  roundWindow(375, 210, 118, sky(RISE, '#1c1648', '#4a3480 60%', '#8a4a78') + moon(410, 190, 36)) +
  moved(112, 0, paperLamp(34)) +
  moved(638, 0, paperLamp(34));

export default {
  'skillBook.jpg': risen(
    stage(
      382,
      '#1c1230',
      sky(382, '#2a1c3c', '#4a2e48 60%', '#5c3448'),
      [0, 1, 2, 3].map((at) => moved(196 + at * 188, 402, bookshelf(196, 4, 3 + at))).join(''),
      rect(0, -24, 750, 406, 0, '#1c1230', 'opacity=".5"'),
      shine(375, 200, 420, '#ffdc90', '90') + specks(0, 340, 40, 4),
      book,
      sparks('60,80,9 700,120,10 120,24,7 640,30,8'),
    ),
    '#3c2440',
    above,
  ),
} satisfies Recipes;
