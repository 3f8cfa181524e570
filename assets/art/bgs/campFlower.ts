/** Evening above the roofs, with petals in the wind: behind the emblem of a team. */

import { moved, type Recipes, roofs, shine, sky, specks, stage, wisp } from '#art';

const petal = (x: number, y: number, turn: number, color: string) =>
  moved(x, y, `<path d="M0,-9 C7,-4 6,6 0,9 C-6,6 -7,-4 0,-9 Z" fill="${color}" opacity=".8"/>`, 1, turn);

export default {
  'campFlower.jpg': stage(
    360,
    '#1c1440',
    sky(360, '#1a1440', '#4a2a66 60%', '#8a4a78'),
    specks(0, 200, 40, 3) + wisp(560, 92) + wisp(150, 300),
    shine(192, 192, 210, '#c9a0f0'),
    roofs(360, 70, '#2c1c48', 3),
    petal(372, 70, 40, '#f59ac0') +
      petal(404, 292, 110, '#f5846c') +
      petal(700, 100, 20, '#f2bf62') +
      petal(30, 250, 80, '#f59ac0') +
      petal(352, 236, 150, '#f2bf62'),
  ),
} satisfies Recipes;
