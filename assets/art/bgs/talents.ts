/** A hill at dusk, where the tree of talents grows. */

import { hill, moon, type Recipes, rect, sky, sparks, specks, stage } from '#art';

/**
 * Paints one scene from back to front, so each layer must stay behind the next; the flat ground
 * starts at 890 and is 328 high, ending at the bottom, 1218.
 */
export default {
  'talents.jpg': stage(
    1218,
    '#1c1438',
    sky(1000, '#0c0f30', '#3a2a78 45%', '#8a5a98 80%', '#e8a098'),
    specks(0, 700, 110, 4) + moon(650, 250, 62),
    hill(120, 760, 260, 900, '#5a4080') + hill(640, 780, 240, 900, '#4c3674'),
    hill(375, 820, 620, 1218, '#2c2050', true) + rect(0, 890, 750, 328, 0, '#2c2050'),
    sparks('80,420,7 540,180,6 690,520,6'),
  ),
} satisfies Recipes;
