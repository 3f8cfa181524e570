/**
 * Where the player learns to get stronger: the marks of rows that unfold, and of lessons to watch
 * or to read.
 */

import { line, medallion, picture, type Recipes, round, shape, words } from '#art';
import { moved } from '#art/picture';

const asked = (fill: string) =>
  picture(
    40,
    46,
    shape('M3,3 H37 V34 H27 L20,43 L15,34 H3Z', fill, 'stroke="#4e2a26" stroke-width="3" stroke-linejoin="round"') +
      moved(20, 19, words('问', 24, { fill: '#fff5e3', width: 0 })),
  );

export default {
  unfold: picture(44, 44, medallion('jade', 44).drawing + line('M13,18 L22,28 L31,18', '#fff5e3', 5)),
  question: asked('#9a6a44'),
  question_open: asked('#c9313a'),
  film: round('play-button', 'red', 74),
  scroll: round('scroll-unfurled', 'jade', 74),
} satisfies Recipes;
