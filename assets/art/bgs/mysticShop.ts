/** The fox's back room: red lamps, a cabinet that nobody has seen twice, and tea on the counter. */

import { bookshelf, curtain, down, dusk, line, moved, paperLamp, type Recipes, rect, shine, sparks, stage, things } from '#art';

/**
 * Paints the room from back to front: a red sheet dims the shelves before lamps, curtains and
 * counter are laid over it. The teapot follows the counter and so stands on it. The counter's
 * board reaches to 336, past the picture's end at 330, so only its upper edge shows.
 */
const HIGH = 330;
const COUNTER = HIGH - 40;

export default {
  'mysticShop.jpg': stage(
    HIGH,
    '#3a1028',
    rect(0, 0, 750, HIGH, 0, down('#8a2a44', '#4a1430')),
    moved(20, 40, bookshelf(250, 5, 7)) + moved(480, 40, bookshelf(250, 5, 3)),
    rect(0, 0, 750, HIGH, 0, '#5a143870'),
    shine(560, 180, 230, '#ffb070', '70') + shine(90, 110, 150, '#ff7a50', '60'),
    moved(400, 0, paperLamp(24)) + moved(690, 10, paperLamp(20)),
    curtain(0, 300, undefined, 1) + curtain(750, 300, undefined, -1),
    rect(0, COUNTER, 750, 46, 0, '#8a3a34', 'stroke="#2a1020" stroke-width="3"') + line(`M0,${COUNTER} H750`, '#e5b04f', 3),
    moved(300, COUNTER - 20, things.teapot(), 0.5),
    sparks('240,150,7 430,110,6 690,210,7') + dusk(HIGH, '#1c0814'),
  ),
} satisfies Recipes;
