/** Where friends meet: a table below the round window, with tea for all. */

import {
  down,
  line,
  moon,
  moved,
  paints,
  paperLamp,
  person,
  type Recipes,
  rect,
  roundWindow,
  shine,
  sky,
  stage,
  steam,
  things,
  wall,
} from '#art';

/**
 * Paints the window first, then the lamps, the guests, the table and what stands on it. The guests
 * stand at 422, just below the scene's edge at 420, and the table covers them from 338 down.
 */
const view = sky(300, '#1c1648', '#4a3480 60%', '#8a4a78') + moon(420, 150, 34);
const TABLE = 330;

/**
 * Whoever sits right of 375 is mirrored to face the middle: 452 and 600 are turned, 150 and 300
 * are not.
 */
const guests = (
  [
    [1027, 150, 1.9],
    [1901, 300, 1.9],
    [1030, 452, 1.9],
    [1035, 600, 1.9],
  ] as const
).map(([id, x, size]) => moved(x, TABLE + 92, person(id, size), x > 375 ? [-1, 1] : 1));
const cup = (x: number) => moved(x, TABLE + 2, things.teaCup(paints.white), 0.4) + moved(x, TABLE - 18, steam(0.5));

export default {
  'teahouse.jpg': stage(
    420,
    '#1c1026',
    wall(420, ['#3a1c34', '#54283c'], '#2a1428'),
    roundWindow(375, 150, 122, view),
    shine(110, 110, 130, '#ffb060', '70') + shine(640, 110, 130, '#ffb060', '70'),
    moved(110, 0, paperLamp(34)) + moved(640, 0, paperLamp(34)),
    ...guests,
    rect(0, TABLE + 8, 750, 90, 0, down('#a8623a', '#6e3826')) + line(`M0,${TABLE + 10} H750`, '#e5a05f', 4),
    cup(150) + cup(250) + cup(504) + cup(600) + moved(375, TABLE - 16, things.teapot(), 0.9),
  ),
} satisfies Recipes;
