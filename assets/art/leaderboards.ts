/** The golden silk on which a list begins: `silk.png`. */

import { disc, down, line, picture, type Recipes, rect, times } from '#art';

const [WIDTH, HIGH] = [320, 250];

/** Rows of names that nobody can read from here. */
const names = times(7, (at) => line(`M${62 + at * 33},100 v${112 - (at % 3) * 20}`, '#c8842c', 6, 'opacity=".4" stroke-dasharray="12 8"'));
const rod = (y: number) =>
  rect(3, y, WIDTH - 6, 16, 8, down('#ffe08a', '#c8842c'), 'stroke="#4a1c1c" stroke-width="3"') +
  [12, WIDTH - 12].map((x) => disc(x, y + 8, 9, '#ffe08a', 'stroke="#4a1c1c" stroke-width="3"')).join('');

export default {
  silk: picture(
    WIDTH,
    HIGH,
    rect(22, 12, WIDTH - 44, HIGH - 24, 3, down('#fff2b8', '#f0b040'), 'stroke="#8a4a1c" stroke-width="3"') +
      names +
      rod(3) +
      rod(HIGH - 21),
    { grid: '28,30,28,30' },
  ),
} satisfies Recipes;
