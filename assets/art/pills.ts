/** 药婆's counter, her pills, and the seal on those that a hero can take no more of. */

import { down, line, moved, type Paint, paints, picture, type Recipes, rays, rect, seal, shine, specks, things } from '#art';

const [WIDE, HIGH] = [658, 410];
/**
 * Upper edges of the shelf board and of the counter; the board is 12 thick, and the counter fills
 * the 54 left below 356.
 */
const [SHELF, COUNTER] = [62, 356];
/**
 * The lift of 27 belongs to the size of 0.52: it puts on the shelf's edge what lies about 52 below
 * the thing's middle. Another size needs another lift.
 */
const pot = (x: number, thing: string, size = 0.52) => moved(x, SHELF - 27, thing, size);

/**
 * Painted from back to front. The pots come before the board, so it covers whatever of them
 * reaches below its edge; rays and shine share the centre 330,220 and must move together.
 */
const counter = picture(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, 0, down('#1c5560', '#3f8f7c 60%', '#8cc48c')) +
    rays(330, 220, 520, '#d8ffc0') +
    shine(330, 220, 260, '#f4ffd0', '90') +
    specks(70, 300, 30, 7) +
    rect(0, 0, WIDE, SHELF, 0, '#12343f', 'opacity=".55"') +
    pot(44, things.gourd(paints.orange, paints.red)) +
    pot(108, things.pill(paints.cyan)) +
    pot(556, things.pill(paints.purple)) +
    pot(618, things.gourd(paints.jade, paints.red)) +
    rect(0, SHELF, WIDE, 12, 0, down('#a8683c', '#5c3020')) +
    rect(0, COUNTER, WIDE, HIGH - COUNTER, 0, down('#b8743c', '#6a3820')) +
    line(`M0,${COUNTER + 2} H${WIDE}`, '#f0b870', 5),
);

const pill = (paint: Paint) => picture(64, 64, moved(32, 32, things.pill(paint), 0.72));

export default {
  'counter.jpg': counter,
  full: seal('已满'),
  // By the attribute that they raise.
  pill1: pill(paints.green),
  pill2: pill(paints.red),
  pill3: pill(paints.blue),
} satisfies Recipes;
