/** Where letters come from: cranes over the night sky. */

import { hill, moon, type Recipes, sky, specks, stage, wisp } from '#art';

export default {
  'post.jpg': stage(
    240,
    '#1a1230',
    sky(240, '#15123a', '#3a2a6e 60%', '#7a4a86'),
    specks(0, 140, 50, 7),
    moon(600, 84, 44, '#c9a4d4'),
    hill(150, 150, 320, 240, '#2a2150') + hill(560, 170, 300, 240, '#33285c'),
    wisp(420, 60) + wisp(130, 110),
  ),
} satisfies Recipes;
