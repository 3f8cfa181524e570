/** Unique skills: the knots that count their levels, and the marks on their pictures. */

import { disc, down, picture, type Recipes, rect, shape } from '#art';
import { glow } from '#art/paint';

const knot = (fill: string, edge: string) => picture(20, 20, disc(10, 10, 7.5, fill, `stroke="${edge}" stroke-width="2.4"`));

export default {
  knot: knot(glow('#ffb08a', '#e05040 50%', '#c8283a'), '#5a1220'),
  knot_next: knot('#fff0b0', '#d8902c'),
  knot_empty: knot('#e8dcc4', '#7a6450'),
  cord: picture(110, 20, rect(8, 9, 94, 2, 1, '#7a6450')),
  /** Behind the level, at the lower right of a skill. */
  seal: picture(48, 48, disc(24, 24, 20.5, down('#b83a44', '#6a1430'), 'stroke="#ffe0a0" stroke-width="3"')),
  /** Behind short words at the upper left. */
  flag: picture(
    60,
    36,
    shape('M3,3 H57 L50,18 L57,33 H3Z', down('#ff8a50', '#d8402c'), 'stroke="#5a1220" stroke-width="2.5" stroke-linejoin="round"'),
  ),
  /** What the places behind it are for. */
  sign: picture(40, 92, rect(2, 2, 36, 88, 10, down('#c83a44', '#8a1f2c'), 'stroke="#e5b04f" stroke-width="3"')),
  flag_jade: picture(60, 36, rect(2, 2, 56, 32, 10, down('#5ab8a4', '#2c7a70'), 'stroke="#153c3c" stroke-width="2.5"')),
} satisfies Recipes;
