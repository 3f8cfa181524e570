/** 漫天星落: the river of stars opens behind the fighters, and its stars fall on the other side. */

import { lit, specks } from '#art/brushes/index';
import { spark } from '#art/brushes/lit';
import { glow } from '../../../tools/art/paint';
import { disc, moved, oval } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { layered, sparks } from '../strokes';

/** Light that lies across the sky, brightest in its middle; drawn small, as it is soft. */
const band = (x: number, y: number, wide: number, high: number, color: string, strength: string) =>
  oval(x, y, wide, high, glow(`${color}${strength}`, `${color}70 45%`, `${color}00`));
/**
 * Each band is narrower or flatter than the first and lies over it, so the light gathers in the
 * last two, which are only 18 and 13 high. The strength is two digits of opacity put after the
 * color.
 */
const river =
  band(0, 0, 150, 100, '#2a2490', 'f0') +
  band(-44, 8, 90, 52, '#4464f0', 'd0') +
  band(46, -8, 92, 48, '#9450e0', 'c0') +
  band(6, 0, 110, 18, '#ffd0f4', 'b0') +
  band(-60, 6, 50, 13, '#c8f0ff', 'a0');
/**
 * Kept apart from the river, which is stretched unevenly, to 4 by 1.9; the sparks would be pulled
 * flat with it.
 */
const points =
  moved(-375, 0, specks(-140, 140, 60, 7, ['#ffffff', '#cfe4ff', '#ffe9b0'], 5)) +
  (
    [
      [-250, -90, 26],
      [-150, 60, 18],
      [-36, -120, 30],
      [70, 100, 20],
      [160, -74, 28],
      [290, 34, 20],
      [-310, 110, 22],
    ] as const
  )
    .map(([x, y, size]) => spark(x, y, size))
    .join('');

/**
 * The trail ends at zero, in the star's heart, so the place given to it is where it strikes. The
 * trail leans by 150 to 330, the same slope as the fall of 200 to 440; change one and the star no
 * longer flies along its trail.
 */
const star =
  layered(
    [
      [-150, -330],
      [-76, -166],
      [0, 0],
    ],
    70,
    ['#2c50c8', '#5c98f4', '#b8dcff', '#ffffff'],
    0.97,
  ) +
  disc(0, 0, 74, glow('#fff6c8e0', '#ffd86080 45%', '#ffc84000')) +
  moved(
    0,
    0,
    lit('M0,-40 L11,-13 L40,-11 L18,7 L25,35 L0,20 L-25,35 L-18,7 L-40,-11 L-11,-13Z', ['#fffde0', '#ffd84c', '#d08a20'], {
      depth: 6,
      ink: '#8a4a14',
    }),
    1.4,
    12,
  );
const blast =
  oval(0, 0, 90, 26, glow('#fffbe0', '#9cd0ffc0 40%', '#4c80f000')) + sparks(96, 9, ['#5c98f4', '#d8ecff', '#ffffff'], 4, 190, 350);

/** In the order in which they come down, all over the other side's half. */
const places = [
  [120, 60],
  [270, -250],
  [220, 330],
  [285, 90],
  [90, -200],
  [250, 190],
  [170, -40],
  [280, 390],
  [120, 250],
  [285, -100],
  [200, -290],
  [240, 40],
] as const;

/**
 * The river opens from a thin slit, 0.2 high. The points share its moments and its turn from -20
 * to -14, so both move as one sky.
 */
export const heaven: Effect = {
  texiao: once(
    1120,
    row(2, (at) =>
      act(
        at ? points : river,
        [0, { y: -90, size: at ? 0.5 : [2, 0.2], turn: -20, light: 0 }],
        [280, { size: at ? 1 : [4, 1.9], light: 100, glide: 'slowDown' }],
        [860, { turn: -14, size: at ? 1.06 : [4.1, 2], glide: 'even' }],
        [1120, { light: 0, size: at ? 1.15 : [4.2, 1.4] }],
      ),
    ),
  ),
};

export const starfall: Effect = {
  texiao: once(
    1120,
    row(places.length, (at) => {
      const [x, y] = places[at]!;
      // Stars land 45 apart, from 400 to 895. The last blast ends at 1075, so one more star would
      // just fit into the 1120.
      const lands = 400 + at * 45;
      // Each star waits unseen high up on the left until 150 before its landing, then speeds down
      // and is squashed flat as it goes out.
      return act(
        star,
        [0, { x: x - 200, y: y - 440, size: 0.9, light: 0 }],
        [lands - 150, {}],
        [lands - 110, { light: 100 }],
        [lands, { x, y, size: 1, glide: 'speedUp' }],
        [lands + 70, { size: [1.3, 0.4], light: 0 }],
      );
    }),
    row(places.length, (at) => {
      const [x, y] = places[at]!;
      // Must stay the same sum as for the stars, or the blasts come too early or too late.
      const lands = 400 + at * 45;
      return act(
        blast,
        [0, { x, y: y + 16, size: 0.6, light: 0 }],
        [lands, { light: 100, glide: 'jump' }],
        [lands + 180, { size: 1.5, light: 0, glide: 'slowDown' }],
      );
    }),
  ),
};
