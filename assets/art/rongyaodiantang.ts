/** The stones in the hall of glory: lit for those who sit there, dark for the others. */

import { disc, glow, many, oval, type Paint, paints, picture, type Recipes, shape } from '#art';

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
    disc(32, 32, 32, glow('#c8fff0', '#7fd0c4a0 45%', '#7fd0c400')) +
      shape('M27,14 h10 v13 h13 v10 h-13 v13 h-10 v-13 h-13 v-10 h13Z', '#f4fffb', 'stroke="#1c5a58" stroke-width="3"'),
  ),
} satisfies Recipes;
