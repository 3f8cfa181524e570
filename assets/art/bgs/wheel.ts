/** The wheels of treasures above the roofs at night, and the hall in which chests are opened. */

import {
  disc,
  down,
  glow,
  luckWheel,
  moved,
  type Recipes,
  rays,
  rect,
  roofs,
  shape,
  shine,
  specks,
  stage,
  things,
  wheelHub,
  wheelPicture,
} from '#art';

/** As high as the scenes: their edge without the player's strip. */
const HIGH = 932;
const WHEEL = 498;

const pointer = shape(
  'M-34,-70 L0,-142 L34,-70Z',
  down('#ffb0a0', '#e0283c', '#8a1424'),
  'stroke="#3a1420" stroke-width="5" stroke-linejoin="round"',
);

const night = rect(0, 0, 750, HIGH, 0, down('#1c1038', '#4a2468 55%', '#8a3c6c'));

const coins = (x: number, y: number, wide: number) =>
  Array.from({ length: 5 }, (_, row) =>
    Array.from({ length: wide - row }, (_, at) => moved(x + (at - (wide - row - 1) / 2) * 46, y - row * 26, things.coin(), 0.5)).join(''),
  ).join('');

export default {
  'wheelNight.jpg': stage(
    HIGH,
    '#1c1038',
    night + specks(40, 420, 70, 8),
    rays(375, WHEEL, 700, '#ffb0c8', 24, 0.14) + shine(375, WHEEL, 460, '#c85aa0', '70'),
    roofs(HIGH - 50, 120, '#4a2458', 7) + roofs(HIGH, 90, '#2a1840', 3),
  ),
  'treasureWheel.webp': wheelPicture(luckWheel(8, 0, true)),
  /** Where the chest stands in place of a wheel. */
  'treasureTray.webp': wheelPicture(
    disc(0, 0, 296, down('#ffe9b0', '#e5b04f', '#9a6a24'), 'stroke="#3a1420" stroke-width="5"') +
      disc(0, 0, 278, glow('#6a3a8c', '#2a1648'), 'stroke="#3a1420" stroke-width="4"'),
  ),
  'treasureHand.webp': wheelPicture(pointer + wheelHub(82, '#e8505c', '#8a1428')),

  'chestHall.jpg': stage(
    HIGH,
    '#2a1440',
    rect(0, 0, 750, HIGH, 0, down('#2a1448', '#6a3470 60%', '#8a4a6c')),
    rays(375, 540, 760, '#ffd08a', 22, 0.2) + shine(375, 540, 420, '#ffc46a', 'c0') + shine(375, 540, 300, '#ffe0a0', 'c0'),
    rect(0, 640, 750, HIGH - 640, 0, down('#7a4468', '#3a1c4c')),
    coins(110, 690, 6) + coins(640, 690, 6),
  ),
} satisfies Recipes;
