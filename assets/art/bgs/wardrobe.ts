/** Where the player dresses: a dark wall with a pole, and warm light where the mirror stands. */

import { down, line, type Recipes, rect, shine, stage, wall } from '#art';

export default {
  'wardrobe.jpg': stage(
    442,
    '#1c1026',
    wall(442, ['#2e1838', '#4a2440'], '#221230'),
    shine(226, 226, 250, '#ff9a6b', '60'),
    rect(0, 14, 750, 12, 0, down('#e5a05f', '#8a4a2c')) + line('M0,15 H750', '#ffd9a0', 2),
    rect(0, 408, 750, 34, 0, down('#a8623a', '#6e3826')) + line('M0,410 H750', '#e5a05f', 3),
  ),
} satisfies Recipes;
