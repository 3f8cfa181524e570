/**
 * An open book in the evening: its pages stand up as hills, a house and a tree, and a path leads
 * in.
 */

import { disc, grounded, line, moved, oval, person, type Recipes, shape, shine, sky, sparks, specks, stage, tree, wisp } from '#art';

const ink = 'stroke="#3a1c2c" stroke-width="3" stroke-linejoin="round"';

const book =
  shape('M90,430 L150,300 H600 L660,430 Z', '#7a2438', ink) +
  shape('M375,316 C300,280 210,284 160,304 L108,420 C190,396 300,394 375,424 Z', '#fffdf0', ink) +
  shape('M375,316 C450,280 540,284 590,304 L642,420 C560,396 450,394 375,424 Z', '#f6ecd2', ink);

const world =
  shape(
    'M176,330 C220,220 300,224 330,300 C370,200 470,196 500,290 C530,260 570,280 580,326 C500,306 440,310 375,336 C300,306 240,310 176,330 Z',
    '#6cb884',
    ink,
  ) +
  moved(250, 262, tree(76, ['#ffd0e0', '#f08ab0', '#a84878'], '#5a3030', 4)) +
  shape('M404,232 H478 V280 H404 Z', '#fff3d6', ink) +
  shape('M392,236 L441,196 L490,236 Z', '#d8523c', ink) +
  shape('M432,280 V252 H450 V280 Z', '#7a4428') +
  line('M375,410 C360,370 470,350 441,290', '#e8b85c', 7, 'stroke-dasharray="2 18"');

/** How high the page shows it; the book is drawn further below. */
const HIGH = 354;
const UP = 90;

/** Those who go home. */
const travellers =
  grounded(92, 336, 26) +
  moved(92, 336, person(1041, 1)) +
  grounded(44, 346, 22) +
  moved(44, 346, person(1043, 1)) +
  moved(424, 262, person(1036, 0.62));

export default {
  'tale.jpg': stage(
    HIGH,
    '#2a1a3c',
    sky(HIGH, '#1e1638', '#4a2a54 60%', '#8a4a5c'),
    specks(0, 180, 50, 7) + wisp(300, 60) + wisp(620, 76),
    shine(375, 300 - UP, 300, '#ffe0a0'),
    moved(0, -UP, oval(375, 428, 320, 26, '#140c1c', 'opacity=".5"') + book + world + disc(441, 266, 4, '#ffe9a0')),
    travellers,
    sparks('300,90,8 520,80,9 600,160,6 190,150,6'),
  ),
} satisfies Recipes;
