/** Where the three ladies work: the teahouse, the ferry, and the workshop of the lanterns. */

import {
  cloudSea,
  disc,
  down,
  hill,
  line,
  moon,
  moved,
  paperLamp,
  planks,
  type Recipes,
  rect,
  roofs,
  roundWindow,
  shine,
  sky,
  sparks,
  specks,
  stage,
  wall,
  water,
  wisp,
} from '#art';

/**
 * Three stages of the same height, with their layers listed from back to front. The lights are
 * centred on MIDDLE, and in both indoor rooms the wall ends at FLOOR where the planks begin, so
 * move that edge only through the constant.
 */
const [EDGE, FLOOR] = [990, 730];
const MIDDLE = { x: 375, y: 390 };

const night = sky(700, '#141c4c', '#3c3a84 60%', '#8a5a90') + moon(MIDDLE.x, 330, 84);

const teahouse = stage(
  EDGE,
  '#2a1428',
  wall(FLOOR, ['#5a2c48', '#7a3c4c'], '#3a1a34'),
  shine(MIDDLE.x, MIDDLE.y, 330, '#ffb070', '60') + roundWindow(MIDDLE.x, MIDDLE.y, 206, night),
  moved(148, 144, paperLamp(26)) + moved(602, 144, paperLamp(26)),
  planks(FLOOR, EDGE, ['#8a5240', '#4a2838'], '#2a1428'),
);

/**
 * The sky ends at 560 and the water begins at 566, with the band of clouds laid there before the
 * water. The rail is 770 wide from -10, which keeps its rounded ends outside the picture; the deck
 * starts at 788 and is painted over the rail's last 4 pixels.
 */
const ferry = stage(
  EDGE,
  '#10284a',
  sky(560, '#1c2a68', '#7a5a9c 50%', '#f0a080'),
  specks(0, 320, 60, 3),
  shine(MIDDLE.x, MIDDLE.y, 340, '#ffd8a0', '90') + disc(MIDDLE.x, MIDDLE.y, 170, '#ffe8c0'),
  wisp(120, 240, 1.3) + wisp(620, 300, 1.1),
  hill(110, 440, 210, 570, '#5a4a84') + hill(660, 420, 230, 570, '#4c3f78') + roofs(572, 70, '#3a2f60', 5, 9),
  cloudSea(566, '#7a6aa8', 4, 0.5),
  water(MIDDLE.x, 566, EDGE, 4),
  moved(150, 496, paperLamp(26)) + line('M60,470 Q300,520 690,470', '#2b1a3c', 4) + moved(600, 496, paperLamp(26)),
  rect(-10, 752, 770, 40, 8, down('#d8925c', '#8a4c34'), 'stroke="#2b1420" stroke-width="4"') +
    planks(788, EDGE, ['#a8623c', '#4a2a38'], '#3a1c2c'),
);

/**
 * A cord runs from the upper edge to the lamp's own point and is drawn first, so that the lamp
 * covers its end.
 */
const workshop = stage(
  EDGE,
  '#2c1420',
  wall(FLOOR, ['#3c2850', '#6a3c58'], '#2a1a3c'),
  shine(MIDDLE.x, MIDDLE.y, 380, '#ffb858', 'a0'),
  ...(
    [
      [128, 190, 34],
      [236, 120, 34],
      [514, 120, 34],
      [622, 190, 34],
      [170, 300, 30],
      [580, 300, 30],
    ] as const
  ).map(([x, y, size]) => line(`M${x},0 V${y}`, '#1d1020', 3) + moved(x, y, paperLamp(size))),
  planks(FLOOR, EDGE, ['#9a5c3c', '#4c2630'], '#2c1420'),
  sparks('300,260,7 470,230,9 250,480,6 520,500,7'),
);

export default { 'maid1.jpg': teahouse, 'maid2.jpg': ferry, 'maid3.jpg': workshop } satisfies Recipes;
