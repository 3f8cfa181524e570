/**
 * Where six dice are thrown under a lucky star: the old stargazer stands behind a round table on
 * which the sky lies in gold.
 */

import { across, disc, down, heroAt, line, moved, oval, type Recipes, rays, rect, risen, shine, sparks, specks, stage } from '#art';

const HIGH = 958;
const SEER = 1002;
const STAR = { x: 560, y: 118 };
const TABLE = { x: 375, y: 690 };

const star =
  shine(STAR.x, STAR.y, 150, '#ffe9a0', 'd0') + rays(STAR.x, STAR.y, 640, '#b8a0ff', 22, 0.2) + sparks(`${STAR.x},${STAR.y},62`, '#fff3b8');

/** Lines between the stars of a figure that runs around the cloth. */
const figure = '-250,20 -150,-62 -20,-92 130,-70 236,-6 150,74 -10,96 -150,76';
const cloth =
  oval(0, 0, 330, 142, 'none', 'stroke="#c9a0ff" stroke-width="2.5" opacity=".5"') +
  line(`M${figure.replaceAll(' ', ' L')}Z`, '#ffdc7a', 2, 'stroke-dasharray="4 9" opacity=".6"') +
  figure
    .split(' ')
    .map((at) => at.split(',').map(Number) as [number, number])
    .map(([x, y]) => disc(x, y, 5, '#ffeaa8'))
    .join('');

const rim = across('#9a6a24', '#ffe9b0 30%', '#e5b04f 65%', '#9a6a24');
const table =
  oval(0, 62, 396, 190, '#140a26') +
  oval(0, 34, 394, 190, down('#8a5a3c', '#4b2d24')) +
  oval(0, 0, 396, 190, rim, 'stroke="#3a1c14" stroke-width="3"') +
  oval(0, 0, 372, 172, down('#1a1348', '#34227a'), 'stroke="#5c3814" stroke-width="3"') +
  cloth;

export default {
  'luckyStar.jpg': risen(
    stage(
      HIGH,
      '#160c34',
      rect(0, 0, 750, HIGH, 0, down('#1c1250', '#44248a 55%', '#2a1654')) + specks(0, 620, 80, 11),
      star,
      heroAt(362, 712, SEER, 1.12),
      moved(TABLE.x, TABLE.y, table),
    ),
    '#1c1250',
  ),
} satisfies Recipes;
