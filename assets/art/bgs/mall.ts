/** The mall at night: shelves below a striped awning, and one lantern. */

import { bookshelf, dusk, moved, paints, paperLamp, type Recipes, rect, shape, shine, sparks, stage, things, times } from '#art';

const HIGH = 440;
const stripe = (at: number) =>
  shape(
    `M${at * 75},0 H${at * 75 + 75} V150 Q${at * 75 + 37},184 ${at * 75},150 Z`,
    at % 2 ? '#f6ead0' : '#c8323c',
    'stroke="#2a1020" stroke-width="3"',
  );

export default {
  'mall.jpg': stage(
    HIGH,
    '#241a48',
    moved(0, 120, bookshelf(250, 5, 4)) + moved(500, 120, bookshelf(250, 5, 9)),
    rect(0, 0, 750, HIGH, 0, '#1c143c90') + shine(430, 280, 260, '#9a8cff') + shine(560, 320, 200, '#ffd08a'),
    moved(420, 250, paperLamp(34)),
    times(10, stripe),
    rect(0, HIGH - 46, 750, 46, 0, '#7a4428', 'stroke="#2a1020" stroke-width="3"') + rect(0, HIGH - 46, 750, 10, 0, '#a8683c'),
    moved(90, HIGH - 78, things.bell(), 0.7) + moved(330, HIGH - 76, things.sword(paints.jade, paints.gold, 3), 0.7),
    sparks('250,220,7 640,230,8 470,330,6') + dusk(HIGH, '#140c20'),
  ),
} satisfies Recipes;
