/** The carnival's wheel, and the night in which it turns. */

import {
  down,
  line,
  luckWheel,
  moved,
  paperLamp,
  type Recipes,
  rays,
  rect,
  roofs,
  shine,
  specks,
  stage,
  wheelHub,
  wheelPicture,
} from '#art';

/**
 * The nearer roofs stand on this edge, the farther ones 40 higher and behind them.
 */
const HIGH = 932;
/**
 * Rays and glow both start 60 below this, at 530, and share that middle.
 */
const MIDDLE = 470;

/**
 * Each lamp takes its height from a list by position, so a further lamp needs a further height.
 * The wheel is kept apart from the night, so it can turn while the night stands still.
 */
export default {
  'carnivalNight.jpg': stage(
    HIGH,
    '#1a1028',
    rect(0, 0, 750, HIGH, 0, down('#4c1068', '#a02c7c 50%', '#e87c5c')) + specks(60, 250, 60, 5),
    rays(375, MIDDLE + 60, 620, '#ffd08a', 20, 0.25) + shine(375, MIDDLE + 60, 420, '#ffc46a', '70'),
    roofs(HIGH - 40, 110, '#4a2a58', 9) + roofs(HIGH, 90, '#2c1a40', 4),
    line('M-10,170 Q375,300 760,150', '#c89a5a', 3),
    [40, 130, 620, 710].map((x, at) => moved(x, [190, 218, 206, 176][at]!, paperLamp(22))).join(''),
  ),
  'carnivalWheel.webp': wheelPicture(luckWheel(10, -0.5) + wheelHub(96, '#8c2c9c', '#3a1a5c')),
} satisfies Recipes;
