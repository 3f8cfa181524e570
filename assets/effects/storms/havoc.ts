/** 大闹天火: his staff comes down across all of heaven, and its clouds catch fire. */

import { ball, lit, type Paint, paints, roundPath } from '#art/brushes/index';
import { glow } from '../../../tools/art/paint';
import { line, moved, oval, rect } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { blaze, ramps } from '../elements';
import { sparks, times } from '../strokes';

const { gold } = paints;
/**
 * Tones run from light to dark, as in the paint below, so that either can be handed to cloud.
 */
const GLOWING: Paint = ['#fff0b0', '#f89a3c', '#b8341c'];
const DUSK: Paint = ['#ffb888', '#d8483c', '#701830'];

/** A cloud of heaven, which curls at its ends. */
const curl = (x: number, y: number, size: number, way: number) =>
  moved(x, y, line('M34,8 C34,-26 -14,-34 -26,-6 C-34,18 -4,32 10,14 C18,2 4,-10 -6,0', '#8c2418', 7), [size * way, size]);
/**
 * The seven rounds go to lit as one list, and the curls are drawn on top of the upper four. The
 * two on the right have way -1, which mirrors them, so that both halves curl symmetrically.
 */
const cloud = (paint: Paint) =>
  lit(
    [
      roundPath(-150, 10, 66, 50),
      roundPath(-70, -34, 80, 72),
      roundPath(40, -50, 92, 84),
      roundPath(140, 4, 74, 56),
      roundPath(0, 24, 190, 44),
      roundPath(230, 34, 60, 24),
      roundPath(-236, 36, 56, 22),
    ],
    paint,
    { depth: 14, line: 5, ink: '#5c1424' },
  ) +
  curl(-128, 12, 1.1, 1) +
  curl(-50, -34, 1.3, 1) +
  curl(56, -50, 1.5, -1) +
  curl(150, 6, 1.15, -1);
/**
 * Drawn once each and used in turn by the five clouds, as are the two fires.
 */
const clouds = [cloud(GLOWING), cloud(DUSK)];

/** From its left end on. */
const staff =
  lit('M0,-30 H860 V30 H0Z', ['#c84838', '#8c1c28', '#480c1c'], { depth: 16, line: 5 }) +
  rect(150, -18, 560, 7, 3, '#ffb890', 'opacity=".7"') +
  [0, 700]
    .map(
      (x) =>
        lit(`M${x},-37 H${x + 160} V37 H${x}Z`, gold, { depth: 18, line: 5 }) +
        rect(x + 14, -26, 132, 9, 4, '#ffffff', 'opacity=".8"') +
        line(`M${x + 26},-35 V35 M${x + 134},-35 V35`, gold[2], 6) +
        times(3, (at) => line(`M${x + 52 + at * 28},-10 q14,-12 14,4 q-2,14 -14,8`, gold[2], 5)).join(''),
    )
    .join('') +
  ball(0, 0, 40, gold) +
  ball(860, 0, 40, gold);
/**
 * Two seeds, so that neighbouring fires need not have the same shape.
 */
const fires = [4, 9].map((seed) => blaze(250, 170, 7, ramps.fire, seed));
const burst = oval(0, 0, 240, 60, glow('#fffbe0', '#ffc850c0 40%', '#ff6a2000')) + sparks(240, 15, ramps.fire, 6, 186, 354);

/**
 * The staff turns about its left end at -430, 170. It draws back from -98 to -104, strikes at 467,
 * bounces up by 5° and settles at 620. The rest is timed to that blow: the burst appears at 460,
 * the fires shoot up from 460 on, and the clouds are thrown outwards after 470. A change to the
 * strike has to move these too. The staff is drawn last, in front of them all.
 */
export const havoc: Effect = {
  texiao: once(
    1000,
    row(5, (at) => {
      // Where each cloud rests and how large it is. The list must have as many entries as the row
      // has clouds.
      const [x, y, size] = (
        [
          [-260, -400, 0.8],
          [250, -420, 0.9],
          [0, -470, 1],
          [-345, -300, 0.8],
          [330, -290, 0.95],
        ] as const
      )[at]!;
      // Clouds come in from the side they rest on: -260 starts at -832. The middle one has x 0,
      // which no factor can move, so it drops in from 260 above instead. After the blow the same
      // factors push the others out to 1.15 and then 2.4 times their x, while the middle one rises
      // a little and fades where it is.
      return act(
        clouds[at % 2]!,
        [0, { x: x * 3.2, y: x ? y - 40 : y - 260, size }],
        [330, { x, y, glide: 'slowDown' }],
        [470, { x: x * 0.96 }],
        [560, { x: x * 1.15, y: y - 26, size: size * 1.08, glide: 'slowDown' }],
        [740, {}],
        [980, { x: x * 2.4, light: 0, glide: 'speedUp' }],
      );
    }),
    row(5, (at) =>
      act(
        fires[at % 2]!,
        [0, { x: -310 + at * 155, y: 210 - (at % 2) * 14, size: [0.7, 0] }],
        [460 + at * 24, {}],
        [560 + at * 24, { size: [1, 1.25], glide: 'slowDown' }],
        [700 + at * 20, { size: [1.1, 0.9] }],
        [980, { size: [0.8, 0], light: 50, glide: 'speedUp' }],
      ),
    ),
    act(
      burst,
      [0, { x: 120, y: 176, size: 0.4, light: 0 }],
      [460, { light: 100, glide: 'jump' }],
      [700, { size: 1.1, light: 0, glide: 'slowDown' }],
    ),
    act(
      staff,
      [0, { x: -430, y: 170, turn: -98 }],
      [250, { turn: -104 }],
      [467, { turn: -4, glide: 'speedUp' }],
      [540, { turn: -9, glide: 'slowDown' }],
      [620, { turn: -4, glide: 'speedUp' }],
      [780, {}],
      [960, { light: 0 }],
    ),
  ),
};
