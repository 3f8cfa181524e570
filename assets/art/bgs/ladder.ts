/** Steps that lead through the clouds to a palace, in the last light of the evening. */

import {
  down,
  faded,
  lit,
  moon,
  moved,
  oval,
  type Paint,
  type Recipes,
  rect,
  risen,
  shine,
  skillMotifs,
  sky,
  specks,
  stage,
  times,
} from '#art';

const HIGH = 694;
const TOP = '#14184c';
const STEPS = 26;
const STEP: Paint = ['#fff0d8', '#e4bcc0', '#8a68a0'];

/** A bank of clouds, its upper edge at 0. */
const bank = (x: number, y: number, size: number, light: string, deep: string) =>
  moved(
    x,
    y,
    oval(0, 34, 190, 44, down(light, deep)) + oval(-70, 14, 74, 44, down(light, deep)) + oval(46, 2, 92, 56, down(light, deep)),
    size,
  );

/** From the far gate down to where one stands, wider and farther apart. */
const stair = times(STEPS, (at) => {
  const near = at / (STEPS - 1);
  const wide = 44 + 250 * near ** 1.5;
  const x = 390 + Math.sin(at * 0.36) * 62 * (1 - near * 0.4) + 40 * near;
  const y = 176 + 480 * near ** 1.35;
  const high = 8 + 22 * near;
  return lit(`M${x - wide / 2},${y} H${x + wide / 2} V${y + high} H${x - wide / 2}Z`, STEP, {
    depth: 2 + 4 * near,
    line: 1.4 + 1.6 * near,
  });
});

export default {
  'ladder.jpg': risen(
    stage(
      HIGH,
      '#2a1a44',
      sky(HIGH, TOP, '#2f2f78 24%', '#7a4f98 52%', '#e08a8c 74%', '#ffc89a'),
      specks(0, 320, 50, 6),
      moon(482, 112, 54),
      shine(390, 150, 190, '#ffe0a0', '80'),
      faded(0.8, bank(120, 250, 0.7, '#b088c8', '#7a5aa0') + bank(640, 300, 0.8, '#c090c0', '#845a98')),
      moved(390, 122, skillMotifs.pagoda(), 1.3),
      bank(390, 186, 0.44, '#f0c8d8', '#b888b8'),
      stair,
      bank(90, 556, 1.1, '#fff0e4', '#e8a8a4') + bank(690, 596, 1.2, '#ffe8dc', '#dc9ca4') + bank(380, 670, 1.3, '#fff4ea', '#ecb4ac'),
      rect(0, 690, 750, 4, 0, '#e5b04f'),
    ),
    TOP,
  ),
} satisfies Recipes;
