/** A throne room: red curtains, a golden sun, and a carpet that leads to who sits there. */

import {
  curtain,
  disc,
  dusk,
  glow,
  moved,
  oval,
  paints,
  type Recipes,
  RISE,
  rays,
  rect,
  risen,
  shape,
  shine,
  sky,
  sparks,
  stage,
} from '#art';

/**
 * Paints the room from back to front, with the shade at the edges last. The curtains are moved up
 * by RISE and made longer by the same amount, so they start in the raised part above the scene and
 * still end at 470; change both together. The discs of 150, 144 and 130 leave a dark rim of 6 and
 * a golden band of 14.
 */
export default {
  'throne.jpg': risen(
    stage(
      660,
      '#4a1830',
      sky(500, '#2c1444', '#6a2444 70%', '#8a3448'),
      rays(375, 300, 520, '#ffb070', 18, 0.2) + shine(375, 300, 320, '#ffb070'),
      disc(375, 300, 150, '#2a1020') + disc(375, 300, 144, paints.gold[1]) + disc(375, 300, 130, glow('#d8384c', '#8a1c34')),
      rect(0, 500, 750, 160, 0, '#5c2038') + shape('M300,500 H450 L560,660 H190 Z', '#b8283c', 'stroke="#e5b04f" stroke-width="5"'),
      oval(375, 610, 150, 34, '#2a1020') + oval(375, 602, 146, 30, paints.gold[1], 'stroke="#2a1020" stroke-width="3"'),
      moved(0, -RISE, curtain(0, 470 + RISE, paints.red, 1) + curtain(750, 470 + RISE, paints.red, -1)),
      sparks('250,190,7 510,210,8 470,420,6') + dusk(660, '#2a1020'),
    ),
    '#2c1444',
    '',
  ),
} satisfies Recipes;
