/**
 * Where the four lords live. Each of them stands before the middle, as far as his shoulders; what
 * tells the place lies at his sides and above him. Of the height only what lies between 370 and
 * 1250 is seen on long screens, less on short ones.
 */

import {
  across,
  along,
  bamboo,
  blurred,
  boulder,
  boxPath,
  brazier,
  down,
  dusk,
  fir,
  forest,
  hanging,
  hill,
  lilyPad,
  line,
  lit,
  lotus,
  moon,
  moved,
  type Paint,
  type Picture,
  paints,
  paperLamp,
  picture,
  pillar,
  type Recipes,
  rect,
  rings,
  roofs,
  shape,
  shine,
  sky,
  slabs,
  sparks,
  specks,
  sun,
  times,
  water,
  wisp,
} from '#art';

/**
 * Paints four homes through one frame: home lays the sky, then the given layers in their order,
 * and a dusk over all. Most side pieces are drawn once for the left and mirrored by bothSides.
 * Ground or water sets in between 880 and 940 in all four and is drawn after the far hills, so
 * that it covers their feet. Everything is built once, when the module loads.
 */
const HIGH = 1624;
const { gold, jade, navy, red, stone } = paints;

/**
 * The dusk takes the sky's first colour, so the lower edge darkens in the tone of the upper one.
 * The list must not be empty, since the exclamation mark only silences the type check.
 */
const home = (colors: string[], ...layers: string[]): Picture =>
  picture(750, HIGH, sky(HIGH, ...colors) + layers.join('') + dusk(HIGH, colors[0]!));
/**
 * Mirrors across the middle: x becomes 750 - x, so the fir at 60 appears again at 690. Meant for
 * things on the left; what lies on the middle would be drawn over itself.
 */
const bothSides = (drawing: string) => drawing + moved(750, 0, drawing, [-1, 1]);

// ---- 苍角: under the northern lights ------------------------------------------------------------

const aurora = (points: string, widths: string, color: string) => blurred(16, shape(along(points, widths), color, 'opacity=".5"'));
/**
 * The sign is drawn in the stele's own coordinates, with the foot at 0, so its strokes must stay
 * between about -120 and 0. The shine comes before it and glows from behind the lines.
 */
const stele = (sign: string) =>
  lit('M-38,0 L-30,-118 L-8,-136 L22,-128 L38,0Z', stone, { depth: 9 }) + shine(0, -66, 46, '#7af0e0', '90') + line(sign, '#b8fff0', 5);
/**
 * Both arcs bulge to the left, which leaves a crescent. The ends are about 42.4 apart, too far for
 * a radius of 19, so SVG widens the second arc to about 21.2.
 */
const MOON_SIGN = 'M8,-88 A24,24 0 1 0 14,-46 A19,19 0 0 1 8,-88Z';
/**
 * Two waves, 22 apart. Each t continues the curve with its bend mirrored, so a crest is followed
 * by a trough.
 */
const WAVE_SIGN = 'M-20,-76 q10,-16 20,0 t20,0 M-20,-54 q10,-16 20,0 t20,0';

/**
 * The snow starts at 160,600 and 610,560, the same points as the two hills, and has to move with
 * them. Each aurora has five points and five widths, one for each point. The ice from 880 covers
 * the foot of the forest, which stands at 900.
 */
const north = home(
  ['#0a0e34', '#182a6a 30%', '#3f70a4 52%', '#8ab4c4 60%', '#22365c'],
  specks(0, 700, 130, 7),
  aurora('-40,520 160,430 330,520 520,400 800,470', '60 110 70 120 60', '#3ce0b8'),
  aurora('-40,640 200,560 420,610 620,520 800,590', '30 70 46 80 30', '#8a7cf8'),
  hill(160, 600, 330, 900, '#4a74a4') + hill(610, 560, 320, 900, '#3f6898'),
  shape('M160,600 L214,660 L182,650 L164,684 L140,652 L112,664Z M610,560 L668,626 L634,614 L612,650 L586,616 L556,630Z', '#dcecf4'),
  shine(375, 800, 300, '#a8e4f4', '80') + rings(375, 800, 230),
  forest(900, 130, '#2a4c78', 4),
  rect(0, 880, 750, HIGH - 880, 0, down('#a8c8d8', '#4a6c94 20%', '#14224a 60%')),
  bothSides(
    moved(150, 930, fir(300, ['#6c9cb4', '#3a6488', '#22406a'], '#e4f2f8')) +
      moved(60, 1010, fir(420, ['#4c7c9c', '#284e78', '#16305a'], '#dcecf4')),
  ),
  moved(108, 1090, stele(MOON_SIGN)) + moved(648, 1090, stele(WAVE_SIGN)),
  sparks('92,470,8 300,560,10 664,520,12 520,640,7'),
);

// ---- 赤翎: where the sun rises out of the red rocks ---------------------------------------------

const mesa = (x: number, top: number, half: number, paint: readonly [string, string, string]) =>
  shape(
    `M${x - half - 40},980 L${x - half},${top + 60} L${x - half + 16},${top} H${x + half - 20} L${x + half},${top + 50} L${x + half + 50},980Z`,
    down(paint[0], paint[1], paint[2]),
  ) +
  line(
    `M${x - half + 2},${top + 74} H${x + half + 4} M${x - half - 8},${top + 130} H${x + half + 14} M${x - half - 14},${top + 200} H${x + half + 24}`,
    paint[2],
    5,
    'opacity=".5"',
  );

/**
 * The sun and its shine share the centre 375,760. The far pair of mesas comes first and is
 * lighter; the darker pair stands half outside the picture. All four reach down to 980, and the
 * ground from 940 hides their last 40.
 */
const south = home(
  ['#341036', '#8c2a44 30%', '#e8704a 48%', '#ffce84 58%', '#5a1e38'],
  sun(375, 760, 190, '#ffdc98'),
  shine(375, 760, 380, '#fff0c0', 'b0'),
  wisp(150, 470, 1.5, '#ffd8b070') + wisp(620, 540, 1.3, '#ffd8b070') + wisp(330, 400, 0.9, '#ffd8b050'),
  mesa(90, 640, 90, ['#e08858', '#a84a50', '#6a2a44']) + mesa(660, 590, 110, ['#d87850', '#9c4250', '#602642']),
  mesa(-6, 740, 110, ['#b85a50', '#7c3048', '#4a1c3a']) + mesa(756, 760, 96, ['#b05048', '#742c46', '#461a38']),
  rect(0, 940, 750, HIGH - 940, 0, down('#f0a868', '#a84a48 18%', '#3a1232 56%')),
  shape('M0,990 Q190,930 375,980 T750,970 V1060 H0Z', '#c86850', 'opacity=".6"'),
  bothSides(moved(96, 1130, brazier(), 1.25)),
  moved(210, 1060, boulder(['#d08058', '#94424a', '#5a2440'])) + moved(566, 1050, boulder(['#c87850', '#8c3e48', '#54223c'], 0.8)),
  specks(380, 1200, 90, 9, ['#ffe08a', '#ff9a50', '#fff2c8'], 3),
);

// ---- 玄鳞: a pond that keeps the moon -----------------------------------------------------------

const east = home(
  ['#06203c', '#0f4668 30%', '#3a94a8 50%', '#a8dcd8 57%', '#0c2c4c'],
  specks(0, 640, 70, 5),
  moon(375, 700, 180),
  wisp(140, 560, 1.5) + wisp(628, 500, 1.2) + wisp(520, 800, 1, '#e8fbf870'),
  hill(110, 690, 210, 880, '#2c6c88') + hill(660, 660, 230, 880, '#255f7c'),
  roofs(884, 90, '#1a4c68', 8, 6),
  water(375, 880, HIGH, 9),
  moved(0, 40, bothSides(bamboo(30, 1120, 760, 46, '#0a2a3c', '#2c7888') + bamboo(92, 1120, 620, 30, '#0c3044', '#2c7888'))),
  lilyPad(120, 1010, 1.5) + lotus(140, 1000, 1.5) + lilyPad(640, 980, 1.3) + lilyPad(570, 1060, 1.6) + lotus(664, 1080, 1.7),
  lilyPad(60, 1130, 1.8),
  sparks('210,620,9 540,580,11 300,930,7 470,960,8'),
);

// ---- 金鬃: the gate hall of the old town --------------------------------------------------------

/** One wing of a red door with rows of golden studs. */
const door = (x: number) =>
  lit(boxPath(x, 520, 130, 480, 4), ['#a83440', '#7c2034', '#481226'], { depth: 8 }) +
  times(5, (row) => times(3, (at) => lit(boxPath(x + 22 + at * 36, 556 + row * 74, 15, 15, 7), gold, { line: 2, depth: 3 })));
/**
 * Runs from -10 to 760, so that its ends and their outlines stay outside the picture.
 */
const beam = (y: number, high: number, paint: Paint) => lit(boxPath(-10, y, 770, high), paint, { depth: 6, gleam: 0.25 });
/**
 * Nine brackets, 94 apart, run from 0 to 752, navy at both ends and jade in between by turns. They
 * are 38 high and fill the space from 452 to 490, between the red beam that ends at 450 and the
 * navy one that starts at 490.
 */
const brackets = times(9, (at) =>
  moved(at * 94, 452, lit('M-30,0 H30 L18,20 H10 V38 H-10 V20 H-18Z', at % 2 ? jade : navy, { line: 2.4, depth: 4 })),
);

/**
 * Thirteen lines fan out from the ridge, 28 apart at the top and 67 at the eaves: the first runs
 * from 208 to -30, the middle one from 376 to 372. The golden bar comes last and covers their
 * upper ends at 240.
 */
const roof =
  shape('M-40,408 C80,396 150,330 196,236 H554 C600,330 670,396 790,408Z', down('#3c4a80', '#232a58')) +
  line(
    times(13, (at) => `M${208 + at * 28},240 Q${138 + at * 39},350 ${-30 + at * 67},404`),
    '#141838',
    5,
    'opacity=".55"',
  ) +
  rect(186, 222, 378, 20, 8, down(gold[0], gold[1], gold[2]), 'stroke="#2b1c2c" stroke-width="3"');

/**
 * The pillars follow the door and cover its edges. The roof follows the beams, so its eaves at 408
 * overlap the golden beam that starts at 402. The lamps hang at 524, the lower edge of the navy
 * beam (490 + 34), and must follow if that beam moves.
 */
const west = home(
  ['#2a1840', '#6a3a68 30%', '#e08c6c 48%', '#ffd89c 58%', '#38203c'],
  sun(375, 730, 150, '#ffdc9a'),
  wisp(250, 600, 1.2, '#ffe0b870') + wisp(520, 660, 1, '#ffe0b870'),
  hill(260, 760, 260, 930, '#a8688080') + hill(520, 730, 240, 930, '#98587880'),
  roofs(930, 130, '#6c3c5c', 6, 8),
  slabs(920, HIGH, ['#e0a888', '#8c5470 24%', '#2c1838'], '#ffe0b0'),
  shape('M300,920 H450 L820,1624 H-70Z', across('#c0403c', '#d8584c', '#b03038'), 'opacity=".75"'),
  bothSides(door(-30) + pillar(128, 470, 1010, red) + pillar(14, 470, 1090, red)),
  brackets + beam(490, 34, navy) + beam(418, 32, red) + beam(402, 16, gold),
  roof,
  bothSides(moved(196, 524, paperLamp(38)) + moved(70, 524, hanging(red), 1.5)),
  bothSides(moved(64, 1190, brazier(), 1.1)),
  specks(540, 1100, 40, 5, ['#fff0c0', '#ffc878'], 2.5),
);

export default {
  'lord_home_10001.jpg': north,
  'lord_home_20001.jpg': south,
  'lord_home_30001.jpg': east,
  'lord_home_40001.jpg': west,
} satisfies Recipes;
