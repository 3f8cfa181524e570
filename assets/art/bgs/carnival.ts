/** The carnival's wheel, and the night in which it turns. */

import {
  disc,
  down,
  glow,
  line,
  moved,
  paperLamp,
  picture,
  type Recipes,
  rays,
  rect,
  roofs,
  shape,
  shine,
  specks,
  stage,
  times,
} from '#art';

const HIGH = 932;
const MIDDLE = 470;

const SLOTS = 10;
const RADIUS = 300;
const FACE = 262;
const around = (at: number, radius: number) => {
  const turn = ((at - 0.5) * 2 * Math.PI) / SLOTS - Math.PI / 2;
  return `${Math.round(radius * Math.cos(turn))},${Math.round(radius * Math.sin(turn))}`;
};
/** One after the other in red and cream. */
const slice = (at: number) =>
  shape(
    `M0,0 L${around(at, FACE)} A${FACE},${FACE} 0 0 1 ${around(at + 1, FACE)}Z`,
    at % 2 ? glow('#fff3d6 40%', '#f4d9a4') : glow('#e8505c 30%', '#a81e38'),
    'stroke="#5a1a24" stroke-width="3"',
  );

const wheel =
  disc(0, 0, RADIUS - 4, down('#ffe9b0', '#e5b04f', '#9a6a24'), 'stroke="#3a1420" stroke-width="5"') +
  disc(0, 0, RADIUS - 20, '#7a1630', 'stroke="#5a1a24" stroke-width="3"') +
  times(SLOTS, slice) +
  // Lamps on the rim.
  times(3 * SLOTS, (at) => {
    const turn = (at * 2 * Math.PI) / (3 * SLOTS);
    const [x, y] = [Math.cos(turn), Math.sin(turn)].map((way) => Math.round((RADIUS - 28) * way));
    return disc(x!, y!, 6, at % 2 ? '#fff3c8' : '#ffb84a');
  }) +
  disc(0, 0, 96, down('#ffe9b0', '#e5b04f', '#9a6a24'), 'stroke="#3a1420" stroke-width="5"') +
  disc(0, 0, 80, glow('#8c2c9c', '#3a1a5c'), 'stroke="#5a1a24" stroke-width="3"');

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
  'carnivalWheel.webp': picture(2 * RADIUS, 2 * RADIUS, moved(RADIUS, RADIUS, wheel)),
} satisfies Recipes;
