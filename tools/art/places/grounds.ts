/**
 * Battlefields of the modes. At the end of each stands one thing that says where one is, and
 * nothing bright beside it.
 */

import {
  boulder,
  brazier,
  fire,
  gong,
  hill,
  LINE,
  lit,
  MID,
  type Paint,
  paints,
  paperLamp,
  pillar,
  rounded,
  shine,
  spark,
  specks,
  steam,
  stoneLamp,
  times,
  tree,
  tuft,
  WIDE,
  warFlag,
  wisp,
} from '../brushes';
import { hall } from '../buildings';
import { cart } from '../carts';
import { chance } from '../land';
import { across, down } from '../paint';
import { person } from '../people';
import { disc, line, moved, oval, rect, shape } from '../picture';
import * as things from '../things';
import { field, HORIZON } from './fields';
import { sides, TOP } from './scenery';

/**
 * Each mode gets its battlefield by handing field() a landmark for the far end, colours for the
 * ground and a few things for the edges. Within far, the order of the strings is the order of
 * depth: glow first, then background, then the landmark. Landmarks are placed from MID and mostly
 * end near HORIZON, where the ground painted afterwards takes over. Small helpers draw about their
 * own origin and are put in place by moved() or by the coordinates given to them.
 */
const { bronze, red, iron, wood, white } = paints;

/** Boards or tiles that run towards us, hardly seen. */
export const joints = (color: string, strength = 0.2) =>
  line(
    times(9, (at) => `M${MID + (at - 4) * 92},${HORIZON} L${MID + (at - 4) * 330},1479`) +
      times(8, (at) => `M0,${HORIZON + 20 + at * at * 18}H${WIDE}`),
    color,
    2.4,
    `opacity="${strength}"`,
  );

/** Circles on the ground, as if something had just struck it. */
const echoes = (color: string) =>
  [130, 240, 360]
    .map((r, at) => oval(MID, 800, r, r * 0.86, 'none', `stroke="${color}" stroke-width="2.4" opacity="${0.3 - at * 0.07}"`))
    .join('');

/** The bell before its round window; it has just been struck. */
const bellTower = () =>
  field({
    sky: ['#2c1838', '#6c3450 14%', '#d88058 31%'],
    far:
      shine(MID, 232, 230, '#ffd098', 'b0') +
      disc(MID, 236, 92, down('#ffeec0', '#f4a060'), `stroke="#6c2c34" stroke-width="7"`) +
      line(`M${MID - 92},236 h184 M${MID},144 v184`, '#6c2c34', 4, 'opacity=".4"') +
      rect(0, 96, WIDE, 26, 0, down('#7c2c44', '#4a1c38')) +
      line(`M${MID},122 V170`, LINE, 6) +
      moved(MID, 232, things.bell(bronze, red), 1.5) +
      moved(MID + 132, 236, lit('M-46,-9 H46 V9 H-46Z', wood, { depth: 5 }) + line('M-30,-9 V-116 M30,-9 V-116', LINE, 3)),
    ground: ['#b86c58', '#844c58 14%', '#5c3c5c 42%', '#34264c 72%', '#140e24'],
    light: '#ffd098',
    near: joints('#2c1830') + echoes('#ffe0b0') + sides(pillar(30, TOP, 470)) + specks(300, 1200, 30, 5, ['#ffe0b0'], 3),
    edge: '#160c20',
  });

/** A wok of soup on its stove, jars at the walls. */
const kitchen = () => {
  // The origin is at the foot: the body ends 4 below it and the mouth lies 58 above, painted last
  // so that it looks open. size scales the whole jar about that foot.
  const jar = (x: number, y: number, size: number) =>
    moved(
      x,
      y,
      lit('M-26,-58 C-50,-40 -46,0 -28,4 H28 C46,0 50,-40 26,-58Z', ['#b0685c', '#6c3444', '#38182c'], { depth: 8 }) +
        oval(0, -58, 26, 7, '#2c1424'),
      size,
    );
  // The wok reaches down to 270 while the stove begins at 258, so it must be painted after the
  // stove to sit in it. The soup lies on the rim at 226, with the two red pieces and the steam
  // over it.
  return field({
    sky: ['#1c0c20', '#5c2034 14%', '#c8583c 31%'],
    far:
      shine(MID, 250, 230, '#ff9c58', 'b8') +
      rect(MID - 84, 258, 168, 78, 5, across('#b8604c', '#6c2c38'), `stroke="${LINE}" stroke-width="4"`) +
      line(`M${MID - 84},284 h168 M${MID - 84},310 h168 M${MID - 46},258 v26 M${MID + 44},258 v26`, '#4c1c2c', 3, 'opacity=".6"') +
      shape(`M${MID - 32},336 V300 A32,26 0 0 1 ${MID + 32},300 V336Z`, '#2c0c14') +
      fire(MID, 336, 18, 32, 4) +
      lit(`M${MID - 104},226 H${MID + 104} Q${MID + 84},268 ${MID},270 Q${MID - 84},268 ${MID - 104},226Z`, iron, { depth: 9 }) +
      oval(MID, 226, 98, 14, down('#ffc868', '#e8703c')) +
      [MID - 40, MID + 34].map((x) => oval(x, 224, 12, 5, '#c82c2c')).join('') +
      moved(MID, 204, steam(1.1, '#ffe8d8')),
    ground: ['#a85848', '#7c4054 14%', '#543658 42%', '#2c1f44 72%', '#120c1e'],
    light: '#ff9c78',
    near:
      joints('#20101c', 0.24) + sides(jar(26, 430, 1) + jar(2, 480, 1.1) + jar(8, 880, 0.9)) + specks(200, 1200, 40, 14, ['#ffc478'], 3),
    edge: '#140a1a',
  });
};

/** The moon in its golden ring, white pillars, marble. */
const starTower = () =>
  field({
    sky: ['#2c4c9c', '#7c9ce0 14%', '#c8dcf8 31%'],
    far:
      shine(MID, 236, 220, '#ffffff', 'a0') +
      wisp(220, 290, 1.1, '#ffffffa0') +
      wisp(540, 262, 0.9, '#ffffff90') +
      disc(MID, 232, 88, '#3454a4', 'stroke="#e5b04f" stroke-width="9"') +
      disc(MID, 232, 74, 'none', 'stroke="#f4d890" stroke-width="2.4"') +
      shape(`M${MID + 12},172 a60,60 0 1 0 42,96 a48,48 0 1 1 -42,-96Z`, down('#ffffff', '#f4dca0')) +
      spark(MID + 34, 212, 10, '#fff4c8') +
      wisp(MID - 60, 318, 1.2, '#ffffffd0'),
    ground: ['#c0d0f4', '#a0b4e4 14%', '#6880c4 42%', '#38488c 72%', '#141c44'],
    light: '#f0f4ff',
    near:
      joints('#3c509c', 0.16) +
      [1, 0.92].map((size) => oval(MID, 800, 380 * size, 330 * size, 'none', 'stroke="#f4d890" stroke-width="2.4" opacity=".3"')).join('') +
      sides(pillar(30, TOP, 470, white)) +
      specks(200, 1200, 40, 15, ['#ffffff'], 3),
    edge: '#101840',
  });

/** In the evening, before everybody who could get a seat. */
const arena = () => {
  // Both rows of heads draw from this generator, so the back row, called first, also decides what
  // numbers are left for the front row.
  const next = chance(28);
  // A row of spectators in one flat tone. shift moves it to the left: 18 is half of the step of
  // 36, so heads in front fill the gaps of the row behind.
  const heads = (y: number, tone: string, shift: number) =>
    times(22, (at) => {
      // Up to 8 of disorder, less than a quarter of the step, so heads never change places.
      const x = rounded(at * 36 - shift + next() * 8);
      // Of every four heads the second has ears and the fourth a hat; the other two stay bare.
      // Choosing by remainder uses up no numbers.
      const ears = at % 4 === 1 ? shape(`M${x - 12},${y - 4} l2,-20 9,12Z M${x + 12},${y - 4} l-2,-20 -9,12Z`, tone) : '';
      const hat = at % 4 === 3 ? shape(`M${x - 24},${y - 6} Q${x},${y - 34} ${x + 24},${y - 6}Z`, tone) : '';
      // The head itself comes first; ears and hat have the same tone, so they melt with it into
      // one silhouette.
      return disc(x, y, 14, tone) + ears + hat;
    }) + rect(0, y + 6, WIDE, 50, 0, tone);
  // The lamps follow the rope: at MID it sags to 136 and a lamp there would hang at 144, which
  // keeps them just below it. The row at 272 is painted after the one at 238, and a band of the
  // same tone closes the gap down to the ground.
  return field({
    sky: ['#3a2a5c', '#7c5490 12%', '#ff9a6c 24%'],
    far:
      line(`M0,96 Q${MID},176 ${WIDE},96`, '#4a2c50', 3) +
      [60, 170, 280, 470, 580, 690].map((x) => moved(x, 110 + 34 * (1 - ((x - MID) / MID) ** 2), paperLamp(15))).join('') +
      heads(238, '#6a3c68', 0) +
      heads(272, '#54305c', 18) +
      rect(0, 296, WIDE, 50, 0, '#54305c') +
      shine(MID, 250, 200, '#ffb890') +
      moved(MID, 336, gong()),
    ground: ['#c88aa0', '#9c688c 16%', '#7c5490 44%', '#5a427e 72%', '#241a3c'],
    light: '#ffb890',
    near:
      [1, 0.94, 0.5]
        .map((size) => oval(MID, 740, 410 * size, 360 * size, 'none', `stroke="#ffd0b0" stroke-width="${size === 1 ? 8 : 3}" opacity=".3"`))
        .join('') +
      sides(moved(40, 440, stoneLamp(), 0.9)) +
      specks(300, 1200, 30, 28, ['#ffd8b0'], 3),
    edge: '#1c1230',
  });
};

/** One ripe peach hangs on its tree; below it lies grass with spots of sun. */
const peachGarden = () => {
  // Only the tree with the peach has these fresh leaves; the ones along the horizon are paler and
  // seem farther away.
  const leaves: Paint = ['#a8dc8c', '#5ca868', '#2c6c54'];
  // Its trunk stands 4 from the edge, so only part of the great crown reaches into the picture.
  const nearTree = moved(4, 470, tree(330, ['#78a86c', '#4c7c58', '#2c5448'], '#3c2c3c', 7));
  // The order makes the peach stand out: the tree first, then a small, strong glow over its
  // leaves, and the fruit last at the centre of the view. It is among the few grounds with a paved
  // path, and grass grows along that path.
  return field({
    sky: ['#e89c78', '#ffc89c 14%', '#ffecc0 31%'],
    far:
      shine(MID, 236, 240, '#fff4b8', 'b8') +
      [70, 190, 560, 690].map((x, at) => moved(x, HORIZON + 8, tree(92, ['#b4d8a0', '#88bc90', '#5c9c80'], '#7c6c60', at + 2))).join('') +
      moved(MID, HORIZON + 12, tree(210, leaves, '#7c4c3c', 12)) +
      shine(MID, 246, 62, '#fffbe0', 'e0') +
      moved(MID, 248, things.peach(), 0.86),
    ground: ['#a8d888', '#6cb078 14%', '#3c8068 42%', '#28584c 72%', '#0e2824'],
    light: '#fff4b8',
    path: ['#dce4b8', '#c0d4a4', '#a4c094', '#5c9474'],
    near:
      [
        [170, 560, 74],
        [590, 640, 96],
        [120, 900, 110],
        [630, 1010, 120],
      ]
        .map(([x = 0, y = 0, r = 0]) => oval(x, y, r, r * 0.34, '#f4ffb8', 'opacity=".16"'))
        .join('') +
      sides(nearTree) +
      specks(340, 1200, 40, 31, ['#ffd0d8', '#fff0f0'], 3.4),
    grass: '#4c9468',
    edge: '#0c2420',
  });
};

/** Three roads with carts on them; the last one has lost a wheel. */
const escortRoad = () => {
  // Shared by all four trees; only the last argument differs, so that they don't look alike.
  const maple: Paint = ['#ffb078', '#d85c3c', '#8c2c38'];
  // A gently waving band across the whole width, 16 thick at the left edge and 14 at the right. It
  // ends 6 to 8 higher on the right, which keeps the roads from looking ruled.
  const track = (y: number, tone: string) =>
    shape(`M0,${y} C240,${y - 14} 500,${y + 10} ${WIDE},${y - 6} v14 C500,${y + 26} 240,${y + 2} 0,${y + 16}Z`, tone);
  // Painted from far to near: the road at 258 with two small carts, then the maples, then the road
  // at 300 with the large cart. The trees may therefore hide parts of the far road but never the
  // near one. The third road is in near and runs from the horizon towards the viewer.
  return field({
    sky: ['#6c4c84', '#e0908c 14%', '#ffc89c 31%'],
    far:
      shine(MID, 236, 220, '#ffe8c0', 'a0') +
      hill(150, 176, 260, HORIZON, '#9c7498') +
      hill(600, 166, 280, HORIZON, '#8c6890') +
      rect(0, 246, WIDE, 90, 0, down('#6ca08c', '#4c8c7c')) +
      track(258, '#e8bc94') +
      moved(250, 246, cart(1), 0.34) +
      moved(520, 246, cart(2), 0.34) +
      [40, 130, 610, 700].map((x, at) => moved(x, HORIZON, tree(96, maple, '#6c4450', at + 3))).join('') +
      track(300, '#e0b088') +
      moved(MID, 272, cart(0), 0.78) +
      moved(MID + 74, 250, paperLamp(9)),
    ground: ['#6ca48c', '#4c8c7c 14%', '#346870 42%', '#22485c 72%', '#101c30'],
    light: '#ffdca0',
    near:
      shape(`M${MID - 40},${HORIZON} L${MID - 290},1479 H${MID + 290} L${MID + 40},${HORIZON}Z`, '#e0a878', 'opacity=".36"') +
      line(`M${MID - 22},${HORIZON} L${MID - 150},1479 M${MID + 22},${HORIZON} L${MID + 150},1479`, '#5c3c44', 2.4, 'opacity=".3"') +
      sides(moved(28, 470, boulder(['#a8a89c', '#6c7c7c', '#3c4c58'], 0.9))) +
      specks(330, 1200, 40, 34, ['#ffb078', '#ffe0a0'], 3.4),
    grass: '#3c7c70',
    edge: '#0e1c2c',
  });
};

/** The gate of a town, alight in the fog, and the road that leads to it. */
const townGate = () =>
  field({
    sky: ['#3c3468', '#7868a4 14%', '#a890c8 31%'],
    far:
      shine(MID, 250, 240, '#ffe4a4', 'c0') +
      [90, 250, 520, 680].map((x, at) => wisp(x, 300 - (at % 2) * 40, 1.3, '#e0d0f070')).join('') +
      rect(MID - 250, 262, 500, 76, 0, down('#8878a8', '#54486c')) +
      moved(MID, 346, hall({ width: 170, floors: 2, tall: 40, roof: 'jade' })) +
      shape(`M${MID - 30},338 V296 A30,28 0 0 1 ${MID + 30},296 V338Z`, down('#fff0b8', '#ffb060'), `stroke="${LINE}" stroke-width="3"`) +
      [MID - 150, MID + 150].map((x) => moved(x, 250, paperLamp(13))).join('') +
      [140, 400, 620].map((x) => wisp(x, 346, 1.4, '#e8dcf490')).join(''),
    ground: ['#7ca4a0', '#4c7c80 14%', '#34586c 42%', '#243c58 72%', '#0e1a2c'],
    light: '#ffe4a4',
    near: joints('#1c3448', 0.16) + sides(moved(26, 470, warFlag(paints.jade))) + specks(300, 1200, 36, 9, ['#fff0c8'], 3),
    edge: '#101c30',
  });

/** A back lane after the rain; a cat on its wall has seen everything. */
const backLane = () => {
  // Each house has its own seed, so changing one leaves the windows of the others as they were.
  const house = (x: number, wide: number, seed: number) => {
    const next = chance(seed);
    // Twelve windows in three columns and four rows, the rows at 130, 176, 222 and 268; about half
    // of them are lit. Columns stand a third of wide - 20 apart: about 43 for a width of 150, but
    // just 20, the width of a window, for the house of 80. A narrower house would make them
    // overlap.
    return (
      rect(x, 110, wide, 230, 0, down('#3c2c74', '#241a50')) +
      times(12, (at) =>
        rect(x + 14 + (at % 3) * ((wide - 20) / 3), 130 + Math.floor(at / 3) * 46, 20, 26, 2, next() < 0.5 ? '#ffc878' : '#1c1440'),
      )
    );
  };
  // Sits on y 0 with its ears 60 above. Placed at 290 and enlarged by 1.1, it reaches up to 224,
  // within the disc of the moon painted earlier, which makes it a dark silhouette. The eyes come
  // last so that they stay visible.
  const cat =
    lit('M-14,0 C-20,-20 -14,-34 -4,-38 L-10,-58 L-2,-52 H8 L14,-60 L14,-42 C20,-32 18,-12 16,0Z', ['#4c3c74', '#241a44', '#140e2c'], {
      depth: 4,
      line: 2,
    }) +
    line('M15,-2 C34,-2 34,-24 28,-34', '#241a44', 6) +
    disc(0, -46, 2, '#ffe08c') +
    disc(8, -46, 2, '#ffe08c');
  // x and y are the centre. The glow lies under the board, so it shows only around the frame, and
  // the strokes share the colour of both.
  const sign = (x: number, y: number, color: string) =>
    shine(x, y, 46, color, '70') +
    rect(x - 17, y - 26, 34, 52, 6, '#1c1440', `stroke="${color}" stroke-width="4"`) +
    line(`M${x - 8},${y - 10} h16 M${x},${y - 16} v32 M${x - 8},${y + 6} h16`, color, 3);
  // The moon follows the houses and lies over their edges; the wall follows the moon and cuts off
  // its foot. On the wet ground three streaks fade downwards: two lie almost under the signs at
  // 176 and 574 and share their colours, and the third belongs to the moon. Number(x) is there for
  // the types, as the pairs mix numbers and strings.
  return field({
    sky: ['#2c2060', '#7c4490 14%', '#e070a8 31%'],
    far:
      house(0, 150, 3) +
      house(600, 150, 5) +
      house(150, 90, 7) +
      house(520, 80, 9) +
      shine(MID, 226, 210, '#fff0c8', 'b0') +
      disc(MID, 226, 88, down('#fffbe4', '#ffe8a8')) +
      rect(210, 288, 330, 46, 2, down('#6c5494', '#3c2c68'), `stroke="${LINE}" stroke-width="3"`) +
      line(
        'M210,310 H540 M260,288 v22 M330,288 v22 M410,288 v22 M480,288 v22 M296,310 v22 M370,310 v22 M446,310 v22',
        '#2c2054',
        2.4,
        'opacity=".6"',
      ) +
      moved(MID, 290, cat, 1.1) +
      sign(176, 250, '#ff7cb0') +
      sign(574, 246, '#6ce0e8'),
    ground: ['#7c58a0', '#5c4898 14%', '#3a3278 42%', '#241e54 72%', '#100c2c'],
    light: '#e8b0f0',
    near:
      joints('#1c1648', 0.24) +
      [
        [180, '#ff7cb0'],
        [570, '#6ce0e8'],
        [MID, '#fff0c0'],
      ]
        .map(([x, color]) => rect(Number(x) - 16, 345, 32, 420, 16, down(`${color}70`, `${color}00`), 'opacity=".5"'))
        .join('') +
      sides(moved(28, 440, things.crate(), 0.9) + moved(8, 500, things.jar(), 0.9)) +
      specks(340, 1200, 34, 35, ['#e8b0f0', '#ffffff'], 2.6),
    edge: '#0e0a28',
  });
};

/** The war god looks over the wall of his ring, the sun behind him. */
const godsRing = () =>
  field({
    sky: ['#6c3050', '#c86058 14%', '#ffc48c 28%'],
    far:
      shine(MID, 210, 250, '#ffe0a0', 'c0') +
      disc(MID, 206, 112, '#ffe8b4') +
      moved(MID, 452, person(1071, 2), 1.2) +
      rect(0, 300, WIDE, 46, 0, '#84506c') +
      line(`M0,302 H${WIDE}`, '#c88c84', 6) +
      line(`M0,318 H${WIDE}`, '#6c4060', 3),
    ground: ['#d8a088', '#ac6c68 14%', '#784a68 42%', '#50345c 72%', '#20162e'],
    light: '#ffc890',
    near:
      [1, 0.92, 0.6]
        .map((size) => oval(MID, 740, 410 * size, 360 * size, 'none', `stroke="#ffd0a0" stroke-width="${size === 1 ? 8 : 3}" opacity=".3"`))
        .join('') +
      sides(moved(40, 440, brazier(), 0.9)) +
      specks(300, 1200, 30, 28, ['#ffd8b0'], 3),
    edge: '#1c1028',
  });

/**
 * A square in the evening of a feast: the largest lamp hangs over a red runner, and nobody has gone
 * home yet.
 */
const feastSquare = () => {
  // Serves both rows of the crowd in turn; the one at 262 is called first and takes its numbers
  // first.
  const next = chance(38);
  // Unlike the heads in the arena, these also vary in height, by up to 6. The band begins 8 below
  // y, above the lower edge of every head, so heads and bodies join without a gap.
  const crowd = (y: number, tone: string) =>
    times(24, (at) => disc(rounded(at * 33 + next() * 10), y + next() * 6, 13, tone)) + rect(0, y + 8, WIDE, 50, 0, tone);
  // Drawn about its centre, which lets one call to moved() hang it between the posts. The golden
  // bars at -74 and 62 come last and overlap the top and bottom of the body, which reaches 70
  // either way.
  const lamp =
    shine(0, 0, 210, '#ffbc80', 'c0') +
    oval(0, 0, 82, 70, down('#ffe0a0', '#ff7c44', '#c4322c'), `stroke="${LINE}" stroke-width="3"`) +
    line('M-46,-56 Q-70,0 -46,56 M46,-56 Q70,0 46,56', '#a8282c', 2.4, 'opacity=".5"') +
    // Nothing is written on it: the bar of a boss's damage lies above.
    [-74, 62].map((y) => rect(-36, y, 72, 13, 3, '#e5b04f', `stroke="${LINE}" stroke-width="2.4"`)).join('');
  // The cloth comes first, the top over its upper edge, and the thing last, so that it seems to
  // stand on the table. The thing is any finished drawing and is shrunk to 0.7.
  const table = (thing: string) =>
    rect(-60, -4, 108, 46, 8, down('#7c3444', '#4a1c34')) +
    oval(-6, -4, 58, 13, down('#b8505c', '#8c3448'), `stroke="${LINE}" stroke-width="3"`) +
    moved(-2, -20, thing, 0.7);
  // The crowd is painted before the frame and the lamp, so both stand in front of the people. The
  // runner starts 58 to each side of MID at the horizon and widens to 210; its two golden lines
  // stay inside it, at 50 and 186.
  return field({
    sky: ['#2c1848', '#8c3c70 14%', '#f08058 31%'],
    far:
      line(`M0,110 Q${MID},190 ${WIDE},110`, '#4a2040', 3) +
      [50, 150, 600, 700].map((x) => moved(x, 124 + 34 * (1 - ((x - MID) / MID) ** 2), paperLamp(14))).join('') +
      crowd(262, '#6c3060') +
      crowd(288, '#562650') +
      line(`M${MID - 128},336 V140 M${MID + 128},336 V140 M${MID - 150},148 H${MID + 150}`, '#5c2434', 9) +
      moved(MID, 238, lamp),
    ground: ['#a45078', '#743c70 14%', '#4e3070 42%', '#302454 72%', '#140e28'],
    light: '#ffbc80',
    near:
      joints('#2c1840', 0.16) +
      shape(`M${MID - 58},${HORIZON} L${MID - 210},1479 H${MID + 210} L${MID + 58},${HORIZON}Z`, '#e0485c', 'opacity=".3"') +
      line(`M${MID - 50},${HORIZON} L${MID - 186},1479 M${MID + 50},${HORIZON} L${MID + 186},1479`, '#ffd890', 2.4, 'opacity=".4"') +
      sides(moved(18, 420, table(things.bun())) + moved(6, 850, table(''), 0.8)) +
      specks(300, 1200, 40, 38, ['#ffd8a0', '#ff9c8c'], 3.2),
    edge: '#160c28',
  });
};

/**
 * A shrine that nobody keeps any more. One lantern still burns, and large paws have come out of it.
 */
const ruinedShrine = () => {
  // The trees use all three tones; the tufts by the shrine and at the sides take the middle and
  // the dark one, so the green matches.
  const moss: Paint = ['#b4c88c', '#7c9868', '#4c6c54'];
  // One paint for all broken pillars, near and far.
  const worn: Paint = ['#d8d0b4', '#a49c8c', '#646070'];
  // One pad and four toes about the origin. The outer toes, at 15, lie 9 above the pad's centre
  // and the inner ones, at 5, lie 11 above, which bends the row into an arc.
  const paw = (x: number, y: number, size: number) =>
    moved(
      x,
      y,
      oval(0, 0, 15, 8, '#3c4048') + [-15, -5, 5, 15].map((dx) => oval(dx, -12 + Math.abs(dx) * 0.2, 4, 3.4, '#3c4048')).join(''),
      size,
    );
  // A pillar broken off at about the given height: the jagged top reaches from 4 below it to 12
  // above. The foot is at 0, so stumps of different height stand on the same ground.
  const stump = (tall: number) => lit(`M-20,0 V-${tall} L-6,-${tall + 12} L4,-${tall - 4} L20,-${tall + 6} V0Z`, worn, { depth: 6 });
  // The dark doorway is painted over the finished hall, and the lantern over that, so it is the
  // one bright thing before the black. The prints swing from side to side while their size grows
  // from 0.7 at y 400 to 2 at y 900, so the track seems to come towards the viewer. Each print is
  // a group of its own with opacity 0.3, so toes and pad don't darken where they touch.
  return field({
    sky: ['#3c2c58', '#a8687c 14%', '#ffd0a0 31%'],
    far:
      hill(140, 210, 240, HORIZON + 8, '#8c7c84') +
      hill(620, 196, 260, HORIZON + 8, '#7c7080') +
      [60, 170, 590, 700].map((x, at) => moved(x, HORIZON + 8, tree(100, moss, '#5c5050', at + 4))).join('') +
      shine(MID, 262, 190, '#ffd890', 'b0') +
      moved(MID, HORIZON + 12, hall({ width: 210, tall: 84, roof: 'jade', wall: 'grey' })) +
      shape(`M${MID - 34},${HORIZON - 10} v-62 h68 v62Z`, '#2c2438') +
      moved(MID, 246, paperLamp(19)) +
      moved(MID - 104, HORIZON + 14, tuft(30, moss[1], 3, 9)) +
      moved(MID + 112, HORIZON + 14, stump(34), 0.8),
    ground: ['#c8bc8c', '#a09870 14%', '#6c7068 42%', '#3c4454 72%', '#141a2c'],
    light: '#ffe0a8',
    near:
      joints('#3c4048', 0.24) +
      [
        [352, 400, 0.7],
        [404, 480, 0.95],
        [346, 590, 1.25],
        [410, 730, 1.6],
        [338, 900, 2],
      ]
        .map(([x = 0, y = 0, size = 0]) => paw(x, y, size))
        .map((print) => `<g opacity=".3">${print}</g>`)
        .join('') +
      sides(moved(30, 450, stump(92)) + moved(62, 456, tuft(30, moss[2], 5, 8)) + moved(4, 880, stump(50))) +
      specks(340, 1200, 30, 36, ['#ffe8b0'], 2.8),
    edge: '#101626',
  });
};

/** On board before an island that burns: behind the rail the others come, too. */
const shipDeck = () => {
  // Mast and sails first, then the hull, which covers their lower ends. The hull reaches 12 below
  // the origin, so the height given to moved() is about where the water should be; only the colour
  // of the sails tells the ships apart.
  const sail = (color: string) =>
    line('M0,0 V-86', LINE, 4) +
    shape('M-4,-82 Q-52,-50 -40,-12 H-4Z M4,-74 Q34,-46 30,-12 H4Z', color, `stroke="${LINE}" stroke-width="2.4"`) +
    lit('M-52,-8 H44 L28,12 H-36Z', wood, { depth: 4 });
  // The height where the deck begins. The planks start here, the posts stand from 46 above to 6
  // below, and the handrail and the lamp are measured from it as well, so the whole railing moves
  // with this number.
  const rail = 352;
  // Sea, island and ships belong to far and the railing to near, so the posts pass in front of the
  // ships. The hulls end at about 333 and 328, inside the strip of sea from 292 to 362. Of the
  // seventeen seams the ninth runs straight down at MID, and the others spread from 50 apart at
  // the rail to 190 at the foot.
  return field({
    sky: ['#2c3c6c', '#c87c78 14%', '#f8dcac 30%'],
    far:
      shine(MID, 230, 240, '#ffc888', 'c0') +
      rect(0, 292, WIDE, 70, 0, down('#7cb4b8', '#3c7c90')) +
      shape(`M${MID - 190},306 Q${MID - 120},262 ${MID},264 T${MID + 190},306Z`, '#8c6468', `stroke="${LINE}" stroke-width="2.4"`) +
      moved(MID, 284, hall({ width: 120, floors: 2, tall: 34, roof: 'red' }), 0.82) +
      fire(MID - 76, 288, 20, 46, 5) +
      fire(MID + 76, 288, 20, 40, 8) +
      moved(120, 322, sail('#6cc08c'), 0.9) +
      moved(640, 318, sail('#a87cd8'), 0.8),
    ground: ['#c89884', '#9c7874 14%', '#685878 42%', '#3c385c 72%', '#141630'],
    light: '#ffe0a8',
    near:
      line(
        times(17, (at) => `M${MID + (at - 8) * 50},${rail} L${MID + (at - 8) * 190},1479`),
        '#2c2040',
        2.4,
        'opacity=".3"',
      ) +
      times(9, (at) => rect(at * 92 + 3, rail - 46, 12, 52, 3, across('#d89c74', '#744450'), `stroke="${LINE}" stroke-width="2.4"`)) +
      rect(-10, rail - 52, WIDE + 20, 12, 4, down('#e8b084', '#8c5450'), `stroke="${LINE}" stroke-width="2.4"`) +
      sides(moved(46, rail - 72, paperLamp(17)) + moved(10, 884, things.crate(), 0.7)) +
      specks(300, 1200, 30, 37, ['#ffd8a0', '#ff9c6c'], 2.8),
    edge: '#101228',
  });
};

/** By the mode; the tables' map numbers choose one of them. */
export const grounds = {
  arena,
  backLane,
  bellTower,
  escortRoad,
  feastSquare,
  godsRing,
  kitchen,
  peachGarden,
  ruinedShrine,
  shipDeck,
  starTower,
  townGate,
};
