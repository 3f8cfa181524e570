/**
 * The hall of stars: a round window with a star of five panes, which light up one by one in front
 * of it.
 */

import { corners, disc, moved, paperLamp, pillar, type Recipes, RISE, rect, risen, shine, sky, slabs, sparks, specks, stage } from '#art';
import { panes } from '../palace';

const HIGH = 560;

/** The window hangs here; the lit one is smaller and lower, since signs hang above it. */
const WINDOWS = { dark: { y: 262, scale: 1 }, lit: { y: 284, scale: 0.88 } };

const round = (star: 'dark' | 'lit') =>
  [
    shine(0, 0, 330, '#6a5ad8', 'a0'),
    disc(0, 0, 226, '#2b1c2c') + disc(0, 0, 221, '#e5b04f') + disc(0, 0, 204, '#2b1c2c'),
    disc(0, 0, 201, '#253a86'),
    ...corners(10, 212, 212, 0).map(([x, y]) => disc(x, y, 6, '#fff3d6', 'stroke="#2b1c2c" stroke-width="2"')),
    ...panes.map((pane) => pane[star]),
  ].join('');

/** Its pillars begin so far above; where nothing lights the panes one by one, all of them glow. */
const hall = (above: number, star: 'dark' | 'lit') =>
  stage(
    HIGH,
    '#1c1338',
    sky(HIGH, '#1d1440', '#3c2a70 70%', '#2a1c54'),
    moved(375, WINDOWS[star].y, round(star), WINDOWS[star].scale),
    slabs(470, HIGH, ['#4a3a88', '#2c2058'], '#1c1338'),
    rect(0, 462, 750, 8, 0, '#e5b04f'),
    pillar(40, -above, 480) + pillar(710, -above, 480),
    moved(40, 330, paperLamp(26)) + moved(710, 330, paperLamp(26)),
    sparks('214,96,8 560,140,9 160,330,7 600,350,8 310,60,6'),
  );

/** Their light ends above the hall, whose sky would cut it. */
const lamps = moved(160, 180, paperLamp(36)) + moved(588, 248, paperLamp(36));

export default {
  'starHall.jpg': hall(0, 'dark'),
  'starHallHigh.jpg': risen(hall(RISE, 'lit'), '#1d1440', specks(0, RISE, 50, 6) + lamps),
} satisfies Recipes;
