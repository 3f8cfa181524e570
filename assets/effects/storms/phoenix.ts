/** 凤舞烈炎: a phoenix of flames flies over the field, and the ground burns below it. */

import { type Effect, type Moment, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { blaze, ramps } from '../elements';
import { course, layered, type Point, paint, polar, put, times } from '../strokes';

const FIRE = ramps.fire;
/**
 * Dark to bright. A wing takes the first three for its long feathers and leaves out the darkest
 * for the short ones and the arm, so it wants four.
 */
const FAR = ['#a81c24', '#e2481f', '#ff8a2e', '#ffc45c'];

/**
 * Long feathers fan out from the arm of a wing, the outermost drawn first; short ones cover their
 * roots.
 */
function wing(arm: readonly Point[], from: number, to: number, longest: number, many: number, fills: readonly string[]): string {
  // Points along the arm, on which the feathers are rooted.
  const bones = course(arm, 12);
  const feathers = (count: number, reach: number, width: number, tones: readonly string[], shift: number) =>
    times(count, (at) => {
      // Runs from 1 at the tip of the arm to 0 at the shoulder. A single feather would divide by
      // zero, and the short row has one fewer than the long, so a wing needs at least three.
      const part = 1 - at / (count - 1);
      const [x, y] = bones[Math.round(part * (bones.length - 1))]!;
      // The power sets feathers a little closer near the shoulder. In the near wing the middle one
      // of nine stands at about 213 degrees, where even steps would give 219.
      const angle = from + (to - from) * part ** 1.2 + shift;
      // Longest about two thirds of the way out. With a reach of 180, feathers measure some 102 at
      // the shoulder, 180 there, and 161 at the tip.
      const long = reach * (0.46 + 0.54 * Math.sin(0.2 + part * 2));
      // The middle leans 12 degrees one way and the tip 12 the other, which bends the feather.
      const [mx, my] = polar(angle + 12, long * 0.5);
      const [tx, ty] = polar(angle - 12, long);
      return layered(
        [
          [x, y],
          [x + mx, y + my],
          [x + tx, y + ty],
        ],
        width,
        tones,
        0.58,
      );
    }).join('');
  // The short feathers are turned by 6 degrees, so that they don't lie straight on the long ones.
  // The arm comes last and hides where both are rooted.
  return (
    feathers(many, longest, 40, fills.slice(0, 3), 0) +
    feathers(many - 1, longest * 0.5, 30, fills.slice(1), 6) +
    layered(arm, 24, fills.slice(1), 0.2)
  );
}
const farWing = wing(
  [
    [0, 0],
    [30, -46],
    [78, -78],
    [114, -124],
  ],
  -178,
  -96,
  116,
  7,
  FAR,
);
/**
 * The angles cover nearly the same quarter as those of the far wing, written a full turn higher.
 * Don't shorten 262 to -98: the feathers would then spread the other way, down and forward.
 */
const nearWing = wing(
  [
    [0, 0],
    [-26, -54],
    [-4, -110],
    [-26, -160],
  ],
  176,
  262,
  180,
  9,
  FIRE,
);

const tail = (line: Point[], width: number) => layered(line, width, FIRE.slice(0, 3), 0.16);
/**
 * Used three times, smaller and in the next tone each time, for a face with a burning edge.
 */
const face = (fill: string, size: number) =>
  put(84, -50, paint('M-18,6 C-20,-14 4,-20 16,-8 C24,-6 32,-2 42,7 C30,6 22,8 14,9 C4,14 -10,16 -18,6Z', fill), size, 8);
/**
 * The order matters: the body covers the roots of the tails and the largest face, while the two
 * smaller faces and the eye lie over the end of the neck.
 */
const trunk =
  tail(
    [
      [-30, 6],
      [-100, 4],
      [-168, -34],
      [-236, -18],
      [-292, -52],
    ],
    26,
  ) +
  tail(
    [
      [-30, 14],
      [-96, 46],
      [-170, 38],
      [-226, 74],
      [-286, 62],
    ],
    26,
  ) +
  tail(
    [
      [-30, 10],
      [-110, 26],
      [-190, 6],
      [-262, 32],
      [-330, 8],
    ],
    32,
  ) +
  times(3, (at) =>
    layered(
      [
        [82, -58],
        [62 - at * 7, -78 - at * 2],
        [30 - at * 15, -84 + at * 11],
      ],
      12,
      FIRE.slice(1),
      0.3,
    ),
  ).join('') +
  face(FIRE[0], 1.14) +
  layered(
    [
      [-66, 14],
      [-18, 12],
      [26, -4],
      [54, -32],
      [88, -52],
    ],
    64,
    FIRE,
    0.45,
  ) +
  face(FIRE[1], 1) +
  face(FIRE[2], 0.76) +
  put(90, -54, paint('M-4,0 q7,-5 12,2 q-7,4 -12,-2Z', '#4a0c1c'));

/**
 * Two shapes, taken in turn, so that neighbours on the ground differ.
 */
const fires = [3, 8].map((seed) => blaze(230, 130, 7, FIRE, seed));

/** Where its breast is, and how large it looks. */
const way: readonly [ms: number, x: number, y: number, size: number][] = [
  [0, -640, 190, 1.2],
  [240, -290, 40, 1.5],
  [500, 20, -90, 1.75],
  [700, 150, -140, 1.8],
  [960, 560, -420, 1.5],
];
/** A part of it, which beats by so many degrees around its shoulder. */
const part = (drawing: string, [dx, dy]: Point, beat: number, closes = 1) =>
  act(
    drawing,
    ...way.map(([ms, x, y, size], at): [number, Omit<Moment, 'ms'>] => [
      ms,
      {
        x: x + dx * size,
        y: y + dy * size,
        size: [size, size * (at % 2 ? closes : 1)],
        turn: at % 2 ? beat : 0,
        glide: at === 4 ? 'speedUp' : 'glide',
      },
    ]),
  );

/**
 * All three parts follow the same way, with their offsets grown by its size, so they hold
 * together: at 500 the far wing is at 20 + 14 * 1.75 = 44.5. The wings beat at 240 and 700 only.
 * Six fires start 60 apart; a seventh would have its last two moments both at 960.
 */
export const phoenix: Effect = {
  texiao: once(
    960,
    part(farWing, [14, -14], 14),
    part(trunk, [0, 0], 0),
    part(nearWing, [4, -8], -22, 0.8),
    row(6, (at) =>
      act(
        fires[at % 2]!,
        [0, { x: -350 + at * 140, y: 214 - (at % 2) * 14, size: [0.7, 0] }],
        [170 + at * 60, {}],
        [300 + at * 60, { size: [1, 1.2], glide: 'slowDown' }],
        [440 + at * 60, { size: [1.1, 0.9] }],
        [600 + at * 60, { size: [1, 1.1] }],
        [900 + at * 10, { size: [0.8, 0], light: 50, glide: 'speedUp' }],
      ),
    ),
  ),
};
