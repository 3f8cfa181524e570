/**
 * Chat: the ground of the drawer, the tongue at the chosen channel, the mark of system lines and
 * the badges of donors.
 */

import { badge, down, many, picture, type Recipes, range, rect, type Tone, tag } from '#art';

const donors: Tone[] = ['red', 'orange', 'purple', 'blue', 'rainbow'];
const GOLD = '#b98a44';

const drawer = picture(80, 80, rect(0, 0, 80, 80, 0, '#2a2150') + rect(76, 0, 4, 80, 0, '#e5b04f') + rect(75, 0, 1, 80, 0, '#3b2412'), {
  grid: '4,8,4,4',
});
const column = picture(40, 40, rect(0, 0, 40, 40, 0, '#120d26') + rect(37, 0, 2, 40, 0, GOLD, 'opacity=".7"'), { grid: '4,6,4,4' });
const tongue = picture(
  110,
  76,
  rect(-20, 2, 126, 70, 14, down('#fffaf0', '#f3e7cf'), `stroke="${GOLD}" stroke-width="3"`) + rect(8, 18, 5, 38, 2, '#c62b2b'),
);
const field = picture(80, 68, rect(2, 2, 76, 64, 32, '#120d26', `stroke="${GOLD}" stroke-width="2"`), { grid: '0,36,0,36' });

export default {
  drawer,
  column,
  tongue,
  field,
  xitong: tag('系统', 'gold', 56, 32),
  ...many('', range(1, 5), (band) => badge('hearts', donors[band - 1]!, 36)),
} satisfies Recipes;
