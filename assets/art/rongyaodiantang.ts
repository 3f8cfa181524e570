/** The stones in the hall of glory: lit for those who sit there, dark for the others. */

import { disc, glow, many, oval, type Paint, paints, picture, type Recipes, rect } from '#art';

const stone = ([light, middle, deep]: Paint) =>
  picture(
    190,
    70,
    oval(95, 46, 92, 22, '#1d1018', 'opacity=".4"') +
      `<path d="M8,26 V42 C8,58 182,58 182,42 V26 Z" fill="${deep}" stroke="#1d1018" stroke-width="3"/>` +
      oval(95, 26, 87, 21, middle, 'stroke="#1d1018" stroke-width="3"') +
      oval(95, 25, 74, 15, light, 'opacity=".6"'),
  );

export default {
  ...many('img_di', [1, 2], (number) => stone(number === 2 ? paints.gold : ['#6a5a80', '#4a3c60', '#2c2140'])),
  plus: picture(
    64,
    64,
    disc(32, 32, 32, glow('#a8f0e0c0', '#7fd0c400')) +
      rect(27, 10, 10, 44, 4, '#c8fff0', 'stroke="#1c4a50" stroke-width="3"') +
      rect(10, 27, 44, 10, 4, '#c8fff0', 'stroke="#1c4a50" stroke-width="3"'),
  ),
} satisfies Recipes;
