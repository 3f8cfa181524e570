/** The garden behind the city: a cherry tree, a hut, and the path between the beds. */

import { bamboo, down, hall, hill, line, meadow, moved, oval, paints, peaks, type Recipes, rect, tree, tuft, wisp } from '#art';
import { air, scenery } from '../../../tools/art/places/scenery';

/**
 * Paints a single picture from back to front: air, wisps and peaks first, then hills, meadow and
 * fence, then the hut, bamboo, tree, path and tufts. What comes later in the list is meant to lie
 * over what comes before it. LOW is shared by the meadow and the closing rect, which starts at 960
 * and is LOW - 960 = 519 high, so both must change together.
 */
const LOW = 1479;
const grass = ['#c8e49c', '#8cc884 20%', '#4c9c74 60%', '#1c4c4c'];

/** Stones of the path, from the hut down. */
const stones = [
  [440, 566, 26],
  [392, 640, 34],
  [366, 742, 42],
  [384, 836, 46],
  [370, 950, 52],
  [376, 1040, 56],
] as const;

/**
 * Each stone is two ovals, the darker one 4 lower and a little taller, so that it shows as a rim
 * below. The bamboo shrinks towards the edge: 330, 300 and 270 for x 690, 712 and 734, while its
 * next number runs 24, 10, -4.
 */
export default {
  'garden.jpg': scenery(
    air('#5cb0c8', '#a4d8d0 22%', '#fff0cc 38%'),
    wisp(560, 60, 1.2, '#ffffffa0') + wisp(300, 170, 0.9, '#ffffff90'),
    peaks(750, 470, 200, '#88c0b8', '#e4ecc8', 4, 6),
    hill(120, 380, 330, 520, '#a8d4a4', true) + hill(600, 400, 330, 520, '#98c89c', true),
    meadow(470, LOW, grass, '#fff8c0'),
    line('M0,476 H270 M0,456 H270', '#b87c4c', 7) +
      line('M14,438 V500 M70,438 V500 M126,438 V500 M182,438 V500 M238,438 V500', '#9a6238', 9),
    moved(560, 470, hall({ width: 230, floors: 1, tall: 74, roof: 'orange', wall: 'paper' }), 1.1),
    [690, 712, 734].map((x, at) => bamboo(x, 500, 330 - at * 30, 24 - at * 14, '#3c8c64', '#a8e0a0')).join(''),
    moved(120, 492, tree(400, paints.pink, '#6a3c40', 3)),
    stones.map(([x, y, half]) => oval(x, y + 4, half, half * 0.34, '#5c8c78') + oval(x, y, half, half * 0.32, '#e8e4d0')).join(''),
    [
      [30, 610, 16],
      [372, 560, 14],
      [716, 640, 18],
      [22, 800, 20],
      [730, 830, 20],
      [360, 1010, 22],
    ]
      .map(([x, y, size], at) => moved(x!, y!, tuft(size!, '#3c8c68', at + 2)))
      .join(''),
    rect(0, 960, 750, LOW - 960, 0, down('#0c2c3400', '#0c2c34c0')),
  ),
} satisfies Recipes;
