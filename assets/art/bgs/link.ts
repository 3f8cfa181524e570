/** Two banks below the moon, and a red cord between them: where two heroes are linked. */

import { line, moon, oval, paints, type Recipes, shape, sky, specks, stage, water } from '#art';

/**
 * Lays sky, moon and water, then the two banks, the cord and a flower on its middle. One bank
 * outline serves both sides: turn multiplies its x steps, so 1 from x 0 and -1 from x 750 both
 * reach 202 inwards.
 */
const bank = (turn: 1 | -1, at: number) =>
  shape(
    `M${at},460 V352 q${turn * 70},-18 ${turn * 150},6 q${turn * 44},30 ${turn * 52},102 Z`,
    '#4a3f92',
    'stroke="#1d1836" stroke-width="3"',
  ) + shape(`M${at},360 V346 q${turn * 70},-20 ${turn * 152},8 q${turn * -60},14 ${turn * -152},6 Z`, '#5fae86');

/**
 * Stroked four times, from 26 wide down to 1.6, for glow, outline, red and light. It passes
 * through 375,262, where the petals turn.
 */
const cord = 'M236,286 C300,396 350,240 375,262 C400,290 452,372 514,236';
const petal = (turn: number) =>
  `<path transform="translate(375 262) rotate(${turn})" d="M0,0 C-20,-12 -16,-34 0,-38 C16,-34 20,-12 0,0 Z" fill="${paints.red[1]}" stroke="#2a1020" stroke-width="3"/>`;

export default {
  'link.jpg': stage(
    460,
    '#1c1a4c',
    sky(330, '#1c1a52', '#4a3a8a 70%', '#7a5aa0'),
    specks(0, 220, 46, 5) + moon(375, 140, 84),
    water(375, 330, 460, 5),
    bank(1, 0) + bank(-1, 750),
    line(cord, '#f05a50', 26, 'opacity=".25"') + line(cord, '#2a1020', 11) + line(cord, '#d8323c', 6) + line(cord, '#ffd0b0', 1.6),
    [45, 135, 225, 315].map(petal).join('') + oval(375, 262, 9, 9, '#ffd56a', 'stroke="#2a1020" stroke-width="3"'),
  ),
} satisfies Recipes;
