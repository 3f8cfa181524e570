/** The palace wall on which the golden lists hang, under a row of tiles and between lanterns. */

import { disc, down, moved, paperLamp, type Recipes, rect, shine, slabs, stage, times, wall } from '#art';

const [EDGE, FLOOR] = [1120, 1010];

/** The ends of the roof's tiles. */
const tiles =
  rect(0, 0, 750, 44, 0, down('#ffe08a', '#c8842c'), 'stroke="#4a1c1c" stroke-width="3"') +
  times(16, (at) => disc(at * 50, 46, 21, at % 2 ? '#e5a83e' : '#f2bf56', 'stroke="#4a1c1c" stroke-width="3"'));

export default {
  'leaderboards.jpg': stage(
    EDGE,
    '#4a1424',
    wall(FLOOR, ['#b8403c', '#8a2840'], '#6e1c30'),
    shine(375, 420, 520, '#ffd890', '50'),
    [250, 580, 910].map((y) => moved(375, y, paperLamp(22))).join(''),
    slabs(FLOOR, EDGE, ['#d8a08a', '#6a3448'], '#3a1828', 0.3),
    tiles,
  ),
} satisfies Recipes;
