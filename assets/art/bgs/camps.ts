/** A road at dusk, where the banners of the camps stand. */

import { disc, down, glow, type Recipes, rect, roofs, shape, specks } from '#art';
import { air, scenery } from '#art/places/scenery';

/**
 * The sun reaches down to 430, and roofs and ground painted later cover its lower rim. The road
 * widens from 130 at the top to 630 at the bottom, which gives the depth.
 */
export default {
  'camps.jpg': scenery(
    air('#2c2250', '#6a4484 16%', '#d88478 27%', '#f8c488 35%'),
    specks(-140, 260, 40, 3),
    disc(375, 300, 130, glow('#fff4d0', '#ffe4a8 60%', '#ffd890')),
    roofs(430, 130, '#5c4078', 4),
    rect(0, 420, 750, 1060, 0, down('#5c4478', '#2c2044 30%', '#1a1430')),
    shape('M310,420 H440 L690,1479 H60Z', down('#c89888', '#7a5878 18%', '#3c2c54')),
  ),
} satisfies Recipes;
