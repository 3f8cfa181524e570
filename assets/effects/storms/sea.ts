/** 苍龙出海: the sea comes up behind the fighters, and out of its crest rises the dragon. */

import { along, type Paint, paints, roundPath } from '#art/brushes/index';
import { ball, lit } from '#art/brushes/lit';
import { chance } from '../../../tools/art/land';
import { down } from '../../../tools/art/paint';
import { disc, line, moved, rect, shape } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { layered, type Point, times } from '../strokes';

const { jade, red, gold } = paints;
/**
 * Light, middle and deep, in the order of the other paints.
 */
const WATER: Paint = ['#86e4f8', '#2c86cc', '#173f88'];
const FOAM: Paint = ['#ffffff', '#e2f8ff', '#8ccdf0'];
const INK = '#123264';

/** Foam along a line: round, and of all sizes. */
function foam(points: readonly Point[], size: number, seed: number) {
  // Each point takes three numbers, for x, y and size, in that order. A point put in between
  // therefore changes all bubbles after it.
  const next = chance(seed);
  // Bubbles stray up to 6 either way and measure 0.6 to 1.2 of the size: 15 to 30 for the crest's
  // 25.
  const bubbles = points.map(([x, y]) => roundPath(x + (next() - 0.5) * 12, y + (next() - 0.5) * 12, size * (0.6 + next() * 0.6)));
  // All bubbles go into one call as a list, with a depth that follows their size.
  return lit(bubbles, FOAM, { depth: size * 0.4, line: 4, ink: '#3c7cb8' });
}
/**
 * Both ends are included, hence many - 1: 24 points from -450 to 440 stand about 38.7 apart. It
 * needs at least two, as one would divide by zero.
 */
const level = (from: number, to: number, y: number, many: number) =>
  times(many, (at): Point => [from + ((to - from) * at) / (many - 1), y]);

/**
 * Lines of current from the foot of the wave up towards its crest, each shorter and further in
 * than the one before. The wave draws them inside its own shape, by turns dark and pale, and 2
 * thinner each time, from 26 to 18.
 */
const streams: Point[][] = [
  [
    [-400, 140],
    [-250, 70],
    [-120, -80],
    [20, -196],
    [150, -222],
    [262, -200],
  ],
  [
    [-320, 140],
    [-190, 70],
    [-80, -60],
    [40, -150],
    [130, -168],
    [210, -160],
  ],
  [
    [-230, 140],
    [-120, 70],
    [-30, -30],
    [60, -96],
    [140, -120],
  ],
  [
    [-130, 140],
    [-40, 80],
    [30, 10],
    [90, -40],
    [140, -60],
  ],
  [
    [-20, 140],
    [50, 100],
    [110, 50],
    [160, 20],
  ],
];
/**
 * The first foam follows the crest over and down the curling lip, so its points have to move with
 * the outline. The next are three loose flecks, and the last row runs along y 142 to hide the flat
 * foot at 140.
 */
const wave =
  lit(
    'M-470,140 C-330,128 -236,20 -150,-90 C-70,-196 30,-270 150,-272 C270,-274 352,-206 356,-120 C357,-92 350,-74 338,-62 C330,-120 282,-152 232,-138 C172,-120 160,-40 206,30 C244,88 330,128 450,140Z',
    WATER,
    {
      depth: 20,
      line: 4,
      ink: INK,
      shade: 0.4,
      inside: streams.map((points, at) => layered(points, 26 - at * 2, [at % 2 ? '#b8f0ff' : '#1c58a8'], 0.6, 'opacity=".5"')).join(''),
    },
  ) +
  foam(
    [
      [40, -254],
      [84, -268],
      [128, -276],
      [172, -276],
      [216, -268],
      [258, -252],
      [296, -226],
      [328, -194],
      [350, -156],
      [358, -116],
      [348, -80],
      [334, -52],
    ],
    25,
    3,
  ) +
  foam(
    [
      [386, -150],
      [322, -20],
      [-24, -236],
    ],
    11,
    8,
  ) +
  foam(level(-450, 440, 142, 24), 23, 5);

const scales = times(13, (at) => {
  // In radians, from the left side of the neck up over its top: 0 is straight left, a quarter turn
  // is the top.
  const angle = -0.2 + at * 0.19;
  // A point on an oval around -20,-190, which stands in for the curve of the body. If the body is
  // bent otherwise, this and the fins must follow.
  const [x, y] = [-20 - Math.cos(angle) * 166, -190 - Math.sin(angle) * 176];
  // The turn is written in degrees, so the angle is converted here.
  return line(
    `M-20,-12 Q0,10 20,-12 M-38,4 Q-20,24 0,4 Q20,24 38,4`,
    jade[2],
    4,
    `opacity=".55" transform="translate(${x} ${y}) rotate(${(angle * 180) / Math.PI - 4})"`,
  );
}).join('');
/**
 * The same middle as for the scales, but about 47 further out, at the outer edge of the back. A
 * fin is drawn pointing up, so 90 degrees are taken off: at the top it stands straight, at the
 * left it points left.
 */
const fins = times(9, (at) => {
  const angle = -0.1 + at * 0.27;
  return moved(
    -20 - Math.cos(angle) * 214,
    -190 - Math.sin(angle) * 222,
    lit('M-24,14 C-16,-14 -10,-30 -20,-50 C6,-40 22,-18 24,14Z', red, { depth: 5 }),
    1,
    (angle * 180) / Math.PI - 90,
  );
}).join('');
/**
 * Fins come first, so that the body covers their roots. The second list has one width for each of
 * the seven points and must keep the same length.
 */
const body =
  fins +
  lit(along('-176,224 -200,-60 -190,-210 -130,-322 -20,-368 80,-344 150,-290', '80 88 88 84 78 70 62'), jade, {
    depth: 16,
    line: 4,
    inside: scales,
  });

/**
 * Both branches go into one call and start from zero, so that the horn can be set on the head
 * twice, in two sizes.
 */
const horn = lit([along('0,0 -20,-40 -54,-66 -70,-110', '26 20 13 3'), along('-40,-56 -74,-62 -96,-86', '14 10 3')], gold, { depth: 5 });
/**
 * Only the last point depends on the length, so a longer lock stretches at its end and keeps its
 * root.
 */
const lock = (turn: number, long: number) =>
  moved(0, 0, lit(along(`0,0 -40,${-12} -86,6 -${long},-8`, '44 38 24 3'), red, { depth: 7 }), 1, turn);
/**
 * From back to front: mane, horns, lower jaw, mouth, teeth, and then the upper head, which closes
 * over them. The whiskers are one path drawn twice, wide and dark, then thin and light; change
 * both together.
 */
const head =
  [64, 40, 14, -12].map((turn, at) => moved(-30, -6 + at * 2, lock(turn, 128 - at * 6))).join('') +
  moved(-6, -44, horn) +
  moved(30, -50, horn, 0.9, 14) +
  lit('M-40,22 C-10,60 40,74 92,66 C104,60 102,48 90,44 C50,46 20,30 4,8Z', jade, { depth: 8, line: 4 }) +
  shape('M10,12 C40,40 70,44 92,44 L112,14 L40,0Z', '#8c1c30') +
  shape(
    'M70,42 l6,-18 l8,17Z M46,38 l5,-15 l8,17Z M84,14 l6,20 l9,-19Z M106,12 l5,16 l8,-17Z M58,10 l6,16 l8,-15Z',
    '#fffdf0',
    'stroke="#2b1c2c" stroke-width="2"',
  ) +
  lit(
    'M-56,14 C-60,-36 -14,-66 34,-58 C52,-54 60,-42 74,-38 C104,-46 134,-34 138,-8 C140,8 126,18 108,16 C70,14 44,10 24,14 C8,34 -44,44 -56,14Z',
    jade,
    { depth: 13, line: 4 },
  ) +
  ball(28, -24, 16, ['#ffffff', '#fff4b0', '#e8b040'], { depth: 3 }) +
  disc(34, -23, 7.5, '#2b1c2c') +
  disc(37, -27, 2.6, '#fff') +
  lit('M-8,-40 C14,-60 44,-56 60,-38 C40,-42 16,-34 2,-26Z', red, { depth: 4 }) +
  disc(120, -16, 4.5, '#2b1c2c') +
  line('M124,-2 C160,4 170,44 150,82 M108,2 C128,40 118,80 88,104', gold[1], 7) +
  line('M124,-2 C160,4 170,44 150,82 M108,2 C128,40 118,80 88,104', gold[0], 2.6);
/**
 * The head comes after the body and is set near the end of the neck, so that the mane hides where
 * they meet.
 */
const dragon = body + moved(172, -278, head, 1.12, 16);

/** The rest of the field lies under water; stretched. */
const shallows = rect(-40, 0, 80, 90, 0, down('#2c86ccd0', '#1f62a890 45%', '#143c7c00'));
const drop = disc(0, 0, 12, '#e2f8ff', 'stroke="#3c7cb8" stroke-width="3"') + disc(-3, -4, 4, '#fff');

/**
 * The dragon and the wave both arrive at 470. The dragon is listed before the wave, which keeps
 * its lower end in the water. The strip of water is 80 wide and stretched by 12, to 960. Drops
 * start one after another by 12, and all leave before the end at 960.
 */
export const sea: Effect = {
  texiao: once(
    960,
    act(shallows, [0, { y: 206, size: [12, 1], light: 0 }], [160, {}], [440, { light: 100 }], [720, {}], [940, { light: 0 }]),
    act(
      dragon,
      [0, { x: -700, y: 150, turn: -14 }],
      [470, { x: -76, y: -56, turn: 0, glide: 'slowDown' }],
      [700, { x: -44, y: -70, turn: 4, glide: 'even' }],
      [940, { x: 130, y: -10, turn: 26, light: 0, glide: 'speedUp' }],
    ),
    act(
      wave,
      [0, { x: -900, y: 96, size: [1, 0.86] }],
      [470, { x: -10, y: 88, glide: 'slowDown' }],
      [720, { x: 60, glide: 'even' }],
      [950, { x: 190, y: 146, size: [1.06, 0.45], light: 0, glide: 'speedUp' }],
    ),
    row(7, (at) =>
      act(
        drop,
        [0, { x: 120 + at * 36, y: -250 + at * 22, size: 0.5 + (at % 3) * 0.35, light: 0 }],
        [380 + at * 12, {}],
        [420 + at * 12, { light: 100 }],
        [640, { x: 150 + at * 58, y: -390 + at * 44, glide: 'slowDown' }],
        [860, { x: 170 + at * 70, y: -180 + at * 40, light: 0, glide: 'speedUp' }],
      ),
    ),
  ),
};
