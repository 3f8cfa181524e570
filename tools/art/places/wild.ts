/**
 * Places outside the city: a cave of crystals, the pass in the snow, a garden behind a round gate,
 * the palace above the clouds.
 */

import {
  bamboo,
  blurred,
  boulder,
  cloudSea,
  crown,
  crystals,
  fir,
  floatingRock,
  lotus,
  MID,
  meadow,
  moon,
  paints,
  paperLamp,
  pool,
  rays,
  rounded,
  shafts,
  shine,
  specks,
  stairs,
  sun,
  times,
  tree,
  tuft,
  WIDE,
  water,
  wisp,
  within,
} from '../brushes';
import { hall } from '../buildings';
import { chance, hills, peaks } from '../land';
import { across, down } from '../paint';
import { disc, faded, line, moved, oval, rect, shape } from '../picture';
import { air, FOOT, frame, scenery, sides, TOP } from './scenery';

/** Night water under a roof of teeth, with the light coming from the crystals. */
export function crystalCave() {
  // Both rows of teeth draw from this in the order in which they stand in the list below. Swapping
  // them, or changing the number of teeth in the first, reshapes the second too.
  const next = chance(5);
  // The points hang from a line that drops towards the walls: side is 0 in the middle and 1 at the
  // edges. With y 60 and long 130, a tip lies between 112 and 190 in the middle and between 312
  // and 390 at the edges. At least two teeth are needed, because the spacing divides by many - 1.
  const teeth = (y: number, long: number, fill: string, many: number) =>
    shape(
      `M0,${TOP} ${times(many, (at) => {
        const x = (at / (many - 1)) * WIDE;
        const side = Math.abs(x / MID - 1) ** 2;
        return `L${rounded(x - 26)},${rounded(y + side * 130)} L${rounded(x)},${rounded(y + side * 200 + long * (0.4 + next() * 0.6))} `;
      })} L${WIDE},${TOP}Z`,
      fill,
    );
  const walls = sides(
    shape(`M0,${TOP} H92 C60,120 96,260 58,420 C84,560 50,640 66,760 C24,900 60,1010 0,1120Z`, across('#0c0a2c', '#28206a')),
  );
  // This drawing is used twice at the same point, first faint and flipped to 0.72 of its height as
  // the reflection, then upright. Move both uses together, or the reflection parts from the
  // crystals.
  const cluster = crystals(2.6) + moved(0, 0, crystals(1.1, paints.purple, paints.violet), 1, 0);
  return scenery(
    air('#0c0a2c', '#1a2470 28%', '#2a7ab8 46%', '#141a5c 60%', '#0a0826'),
    shine(MID, 420, 420, '#6ae0f0', 'd0'),
    teeth(60, 130, '#2a3c8c', 13),
    teeth(10, 140, '#1c1c5c', 10),
    water(MID, 612, FOOT, 7, { colors: ['#3c8ac8', '#24408c 12%', '#181a5c 40%', '#08061e'], light: '#b8f4ff', rings: 0 }),
    faded(0.22, moved(MID, 618, cluster, [1, -0.72])),
    oval(MID, 616, 250, 26, '#141040'),
    moved(MID, 618, cluster),
    moved(196, 640, crystals(0.9, paints.violet, paints.purple)) + moved(566, 634, crystals(1, paints.cyan, paints.violet)),
    walls,
    moved(74, 800, crystals(1.1, paints.violet, paints.cyan)) + moved(690, 850, crystals(1.3)),
    lotus(190, 900, 0.8, paints.cyan) + lotus(600, 740, 0.6, paints.violet),
    pool(MID, 840, 280, '#7ae8ff', '50'),
    specks(100, 1100, 70, 9, ['#d8f8ff', '#e0c8ff'], 3),
    frame('#08061c'),
  );
}

/** A gate in the mountains that is kept open for the last traveller. */
export function snowPass() {
  const next = chance(41);
  // Snow from the edge of the screen to the point x, y. The three calls below place that point 4
  // under the corners of the cliff at 118,70, 166,250 and 214,450, so a change to the cliff's
  // outline has to be carried over to them.
  const ledge = (x: number, y: number, wide: number) =>
    shape(
      `M0,${y - 26} L${x * 0.5},${y - 30} L${x},${y} L${x - wide * 0.3},${y + 8} L${x - wide * 0.55},${y + 34} L${x - wide * 0.8},${y + 14} L0,${y + 40}Z`,
      '#f4f8ff',
    );
  const cliff =
    shape(`M0,${TOP} H40 L70,10 L118,70 L104,170 L166,250 L150,360 L214,450 L196,604 H0Z`, down('#5c74b0', '#3c4c8c 50%', '#2c3870')) +
    shape(
      `M40,${TOP} L70,10 L118,70 L104,170 L166,250 L150,360 L214,450 L196,604 H150 L160,470 L104,380 L118,270 L60,180 L76,84 L30,20Z`,
      '#1c2860',
      'opacity=".35"',
    ) +
    ledge(118, 74, 118) +
    ledge(166, 254, 160) +
    ledge(214, 454, 200);
  // The origin is the middle of the foot. Odd rows of joints are shifted by 22, half the distance
  // of 44, as in laid stone. The archway comes after the joints and covers those that would cross
  // it.
  const wall =
    rect(-210, -130, 420, 130, 0, across('#a8b4d8', '#6a78ac 60%', '#4c5890')) +
    times(13, (at) => rect(-214 + at * 34, -150, 22, 26, 2, across('#a8b4d8', '#6a78ac'))) +
    times(13, (at) => rect(-216 + at * 34, -156, 26, 9, 4, '#ffffff')) +
    line(
      times(4, (row) => `M-210,${-100 + row * 30}H210${times(10, (at) => `M${-190 + at * 44 + (row % 2) * 22},${-130 + row * 30}v30`)}`),
      '#3c4880',
      2,
      'opacity=".35"',
    ) +
    shape('M-46,0 V-62 A46,46 0 0 1 46,-62 V0Z', down('#ffe8a8', '#ffa85c'), 'stroke="#3c4070" stroke-width="5"') +
    rect(-214, -6, 428, 12, 6, '#ffffff');
  // Set at 468 in the scene, the building stands exactly on the top of the wall, which is 130 high
  // with its foot at 598. The wall is painted later, so its battlements cover the lowest part.
  const roofs = hall({ width: 220, floors: 2, tall: 52, roof: 'blue' });
  const firs = (many: number, foot: number, size: number) =>
    times(many, (at) => {
      // Trees alternate between the outer 190 units on the left and on the right, which keeps
      // their feet off the middle where the road and the gate are.
      const x = at % 2 ? 750 - next() * 190 : next() * 190;
      return moved(rounded(x), rounded(foot + next() * 26), fir(size * (0.8 + next() * 0.5), ['#8ab0c8', '#3c6a94', '#24406c'], '#ffffff'));
    });
  // The snow begins at 604, where the strip at the foot of the wall ends. The road starts at the
  // same height from 330 to 420, about as wide as the archway of 92 above it, so it seems to come
  // out of the gate.
  return scenery(
    air('#2c3c7c', '#5a78b4 22%', '#a8c0e0 40%', '#f0e4e4 50%'),
    moon(214, 190, 48, '#d8e8ff'),
    peaks(WIDE, 540, 330, '#8aa4d0', '#e0e8f4', 4, 6),
    peaks(WIDE, 580, 220, '#6a84b8', '#c8d4ea', 9, 7),
    sides(cliff),
    moved(MID, 468, roofs, 1.04),
    moved(MID, 598, wall),
    hills(WIDE, FOOT, 604, 10, down('#ffffff', '#c8d8f0 20%', '#7a98cc 60%', '#24366c'), 3),
    shape(
      `M330,604 H420 C470,760 640,980 700,${FOOT} H50 C110,980 280,760 330,604Z`,
      down('#ffe8c0', '#d8def0 16%', '#9ab0dc 50%', '#2c4078'),
      'opacity=".75"',
    ),
    firs(8, 640, 120),
    moved(236, 690, line('M0,0 V-110 H26', '#3c3054', 6) + moved(26, -108, paperLamp(16))) +
      moved(514, 690, line('M0,0 V-110 H-26', '#3c3054', 6) + moved(-26, -108, paperLamp(16))),
    firs(6, 740, 200),
    pool(MID, 700, 220, '#ffd8a0', '90'),
    moved(60, 960, boulder(['#ffffff', '#b8c8e8', '#5a70a8'], 1.6)),
    blurred(3, specks(-100, 1200, 60, 6, ['#ffffff'], 6)),
    specks(0, 1200, 90, 3, ['#ffffff'], 3),
    frame('#141c48'),
  );
}

/** Through a round gate one sees the pond and its pavilion. */
export function garden() {
  // Only a circle of radius 146 around the height of 430 is seen of this, so it has to fill 229 to
  // 521 across and 284 to 576 down. The sky and the water reach beyond that on each side.
  const view =
    rect(200, 200, 350, 400, 0, down('#7ac0b8', '#d8ecc8 50%', '#fff4d0')) +
    peaks(WIDE, 470, 200, '#6aa8a0', '#d8e8c8', 6, 7) +
    moved(410, 492, hall({ width: 130, floors: 2, tall: 36, roof: 'jade' }), 0.9) +
    rect(200, 488, 350, 130, 0, down('#a8dcd0', '#3c8c94')) +
    line('M236,520 Q300,476 366,516', '#c8483c', 9) +
    line(
      times(7, (at) => `M${246 + at * 18},${512 - 14 * Math.sin((at / 6) * Math.PI)} v-18`),
      '#c8483c',
      4,
    ) +
    line('M240,502 Q300,456 362,498', '#e86a50', 4) +
    line('M420,530 h70 M400,548 h110 M300,552 h60', '#e8f8e0', 3, 'opacity=".7"');
  // 27 tiles of 28 make 756 and start at -6, so they cover the whole width.
  const tiles = times(27, (at) =>
    shape(`M${at * 28 - 6},250 q14,-34 28,0 v26 h-28Z`, at % 2 ? '#2c6a6c' : '#3c8480', 'stroke="#16383c" stroke-width="2"'),
  );
  const path = `M322,612 H428 C450,740 560,900 610,${FOOT} H140 C190,900 300,740 322,612Z`;
  // The wall hides the lower parts of the trees and the tower behind it, so they must precede it.
  // The view is laid on the wall, and then come the two rings: the broad one covers 143 to 165
  // from the centre and with it the cut edge at 146. The joints of the path spread by the square
  // of their number, at 640, 652, 688 and so on, which makes the near slabs longer.
  return scenery(
    air('#1c5a70', '#4ca0a0 16%', '#a8d8c0 32%', '#f4f0c8 44%'),
    sun(600, 60, 46, '#fff4c0'),
    wisp(230, 40, 1.2, '#ffffffa0') + wisp(500, 150, 0.9, '#ffffff90'),
    moved(620, 262, hall({ width: 130, floors: 3, tall: 40, roof: 'orange', taper: 0.8 }), 0.9),
    moved(120, 272, crown(260, 120, ['#a8dcb0', '#5aa88c', '#2c6c6c'], 4)) +
      moved(420, 268, crown(200, 90, ['#a8dcb0', '#5aa88c', '#2c6c6c'], 8)),
    rect(0, 262, WIDE, 350, 0, across('#fff4dc', '#f0dcc0 50%', '#c8b0a8')),
    tiles,
    rect(0, 276, WIDE, 16, 0, down('#16383c60', '#16383c00')),
    rect(0, 586, WIDE, 30, 0, across('#a8a8b8', '#6c7088')),
    within(`M229,430 a146,146 0 1 0 292,0 a146,146 0 1 0 -292,0Z`, view),
    disc(MID, 430, 154, 'none', 'stroke="#8c7c84" stroke-width="22"') + disc(MID, 430, 152, 'none', 'stroke="#f8ecd8" stroke-width="15"'),
    meadow(612, FOOT, ['#8ad09c', '#4c9c80 22%', '#2c6468 58%', '#10283c'], '#fff4b8'),
    shape(path, down('#fff0d0', '#c8bca8 30%', '#6c7480 75%', '#2c3448')),
    line(
      times(8, (at) => `M${312 - at * 21},${640 + at * at * 12} Q${MID},${650 + at * at * 12} ${438 + at * 21},${640 + at * at * 12}`),
      '#5c4c50',
      3,
      'opacity=".25"',
    ),
    moved(90, 672, tree(360, paints.pink, '#5a3040', 3)),
    times(5, (at) => bamboo(650 + at * 26, 640, 470 - (at % 2) * 60, 20 - at * 9, at % 2 ? '#2c7c5c' : '#3c9468', '#a8e0a0')),
    times(14, (i) =>
      moved(i < 7 ? 14 + i * 32 : 530 + (i - 7) * 34, 650 + (i % 3) * 26, tuft(26 + (i % 4) * 6, i % 2 ? '#2c7460' : '#3c8c6c', i + 2)),
    ),
    moved(200, 730, boulder(paints.stone, 0.7)),
    blurred(
      4,
      moved(-30, 1120, crown(260, 170, ['#f8b0c4', '#c8688c', '#6c3058'], 6)) +
        moved(760, 1180, crown(280, 190, ['#f8b0c4', '#c8688c', '#6c3058'], 9)),
    ),
    shafts('#fff8d0', 0.22),
    specks(100, 1000, 30, 21, ['#ffc8d4', '#fff4d0'], 5),
    frame('#0c2430'),
  );
}

/** Where the day begins: stairs, a gate of gold, and nothing above but the sun. */
export function cloudPalace() {
  // Only the nine low wisps use this, each for its place and then its size.
  const next = chance(3);
  // The hall is scaled with the rock: a half width of 78 gives a factor of about 0.66 and a hall
  // some 79 wide on a rock of 156. It is set a little above the rock's centre, also in proportion.
  const isle = (x: number, y: number, half: number, floors: number) =>
    floatingRock(x, y, half, ['#f8d8b8', '#d8a08c', '#9c6478'], ['#d8ecb0', '#8ac08c', '#4c8c84']) +
    moved(x, y - half * 0.14, hall({ width: 120, floors, roof: 'orange' }), half / 118);
  // Clouds between the layers hide where things end. The sea at 600 comes after the halls set at
  // 590 and 596, and the one at 850 lies over the stairs. The ground from 930 down starts in the
  // colour of that last sea, so the two run into each other.
  return scenery(
    air('#3c7cc0', '#7cb8dc 20%', '#ffe8b8 42%', '#ffd08c 52%'),
    shine(MID, 330, 430, '#fff4c8', 'f0'),
    rays(MID, 330, 640, '#fffbe0', 20, 0.4),
    disc(MID, 310, 150, down('#fffdf0', '#fff0c0 50%', '#ffd88c')),
    wisp(110, 60, 1.4, '#ffffffc0') + wisp(640, 30, 1.2, '#ffffffc0') + wisp(600, 330, 1.1, '#ffffffa0'),
    isle(110, 300, 78, 1) + isle(656, 210, 64, 2),
    cloudSea(470, '#fff0d8', 4, 1.1),
    sides(moved(150, 590, hall({ width: 190, floors: 2, tall: 54, roof: 'orange' }))),
    moved(MID, 596, hall({ width: 320, floors: 3, tall: 62, roof: 'orange', taper: 0.74 })),
    cloudSea(600, '#ffe4c4', 8, 1.2),
    shape(`M270,640 H480 L640,${FOOT} H110Z`, down('#fff4d8', '#e8b890 26%', '#9c6480 60%', '#3c2c54')),
    stairs(MID, 626, 96, 8, ['#fffaf0', '#f0cca8', '#b8808c']),
    cloudSea(850, '#f0b0a4', 11, 1.6),
    rect(0, 930, WIDE, FOOT - 930, 0, down('#f0b0a4', '#a86c90 30%', '#4c3c74 75%', '#2c2450')),
    times(9, (at) => moved(rounded(next() * WIDE), 960 + at * 46, wisp(0, 0, rounded(1.2 + next()), at % 2 ? '#ffd8c050' : '#d890a450'))),
    pool(MID, 960, 360, '#ffe8b8', '90'),
    shafts('#fff8d8', 0.22),
    specks(0, 1100, 50, 15, ['#fffbe0'], 3),
    frame('#2c1c44'),
  );
}
