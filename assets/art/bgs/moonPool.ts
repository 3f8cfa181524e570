/** Where ornaments are washed in moonlight: a pool by night, with bamboo at its sides. */

import { bamboo, hill, lilyPad, moon, type Recipes, shine, sky, sparks, specks, stage, water, wisp } from '#art';

const FAR = '#1c3f5e';

export default {
  'moonPool.jpg': stage(
    470,
    '#0c1430',
    sky(336, '#0c1639', '#15385e 55%', '#2b7484') + specks(0, 300, 46, 5),
    moon(375, 176, 134) + wisp(200, 226) + wisp(540, 134),
    hill(170, 251, 190, 336, FAR) + hill(588, 253, 176, 336, FAR, true) + shine(375, 290, 150, '#ffe9a8', '60'),
    water(375, 336, 470, 9) + lilyPad(89, 391) + lilyPad(178, 436, 0.74) + lilyPad(588, 438, 0.78) + lilyPad(661, 384, 0.9),
    bamboo(22, 470, 408, 42) + bamboo(76, 470, 318, 30) + bamboo(736, 470, 390, -28),
    sparks('485,73,10 252,291,8 545,250,7'),
  ),
} satisfies Recipes;
