/** Where letters come from: cranes over the night sky. */

import { hill, lifted, moon, moved, type Recipes, risen, skillMotifs, sky, specks, stage, things, wisp } from '#art';

/** It flies to the left, and has a letter for the player. */
const crane = lifted(skillMotifs.crane() + moved(2, 60, things.letter(), 0.34, -8));

export default {
  'post.jpg': risen(
    stage(
      240,
      '#1a1230',
      sky(240, '#15123a', '#3a2a6e 60%', '#7a4a86'),
      specks(0, 140, 50, 7),
      moon(600, 84, 44, '#c9a4d4'),
      hill(150, 150, 320, 240, '#2a2150') + hill(560, 170, 300, 240, '#33285c'),
      wisp(420, 60) + wisp(130, 110),
      moved(330, 66, skillMotifs.crane(), 0.4) + moved(436, 112, crane, 1.15),
    ),
    '#15123a',
  ),
} satisfies Recipes;
