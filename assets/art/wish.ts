/** Wishes: the great lotuses in which heroes stand, their buds, and the light of a wish. */

import {
  across,
  blurred,
  disc,
  down,
  glow,
  lit,
  moved,
  oval,
  type Paint,
  paints,
  picture,
  type Recipes,
  rect,
  shape,
  shine,
  solid,
} from '#art';

const { pink, white, jade } = paints;
const BLUSH: Paint = ['#fff6f6', '#fbd3de', '#e58aa8'];

/** A petal that grows upwards from 0, 0: so long, and so wide to each side. */
const petal = (long: number, wide: number, turn: number, paint: Paint = BLUSH) =>
  moved(
    0,
    0,
    solid(`M0,${-long} C${wide * 0.5},${-long * 0.86} ${wide * 1.35},${-long * 0.42} 0,0`, paint, {
      depth: 5,
      line: 2.8,
      gleam: 0.4,
      inside: shape(`M0,${-long * 0.94} L${wide * 0.16},0 H${-wide * 0.16}Z`, '#ffffff', 'opacity=".4"'),
    }),
    1,
    turn,
  );

/** The same to both sides, the outermost first. */
const fan = (petals: readonly (readonly [long: number, wide: number, turn: number])[], paint?: Paint) =>
  petals.flatMap(([long, wide, turn]) => (turn ? [-turn, turn] : [0]).map((one) => petal(long, wide, one, paint))).join('');

const WIDE = 360;
const HIGH = 250;
/** Where all petals begin. */
const ROOT = [WIDE / 2, HIGH - 34] as const;

const back = () =>
  oval(WIDE / 2, HIGH - 22, 172, 18, '#ff9ab8', 'opacity=".28"') +
  moved(
    ...ROOT,
    lit('M-86,12 C-60,-8 60,-8 86,12 C60,32 -60,32 -86,12Z', jade, { depth: 4, line: 2.8 }) +
      fan(
        [
          [166, 34, 80],
          [176, 38, 62],
          [186, 42, 44],
          [192, 44, 25],
          [196, 46, 8],
        ],
        pink,
      ),
  );

const front = () =>
  moved(
    ...ROOT,
    fan([
      [142, 34, 72],
      [126, 36, 52],
      [108, 36, 33],
      [94, 34, 16],
      [84, 32, 0],
    ]),
  );

/** A bud as tall as a hero; the light in it shows that somebody is there. */
const bud = () =>
  oval(150, 372, 130, 16, '#ff9ab8', 'opacity=".3"') +
  shine(150, 210, 149, '#ffd08a', 'b0') +
  moved(
    150,
    366,
    lit('M-60,4 C-40,-10 40,-10 60,4 C40,18 -40,18 -60,4Z', jade, { depth: 4, line: 2.8 }) +
      petal(330, 62, -13, pink) +
      petal(330, 62, 13, pink) +
      lit('M0,-344 C70,-268 104,-110 0,0 C-104,-110 -70,-268 0,-344Z', ['#fff4cf', '#ffdf9a', '#f0a860'], { depth: 8, line: 2.8 }) +
      moved(-2, 0, petal(270, 52, -30)) +
      moved(2, 0, petal(270, 52, 30)) +
      petal(150, 40, -14) +
      petal(150, 40, 14),
  );

/** What shoots up when a wish is made. */
const light = () =>
  blurred(10, rect(70, 20, 80, 760, 40, down('#fff3c400', '#fff3c4 40%', '#ffd0dc'))) +
  rect(94, 0, 32, 780, 16, across('#ffffff00', '#ffffff', '#ffffff00')) +
  disc(110, 740, 100, glow('#ffffff', '#ffe9b0a0 40%', '#ffe9b000'));

/** The wishes that points can pay for: the bloom of night and day, and that of the stars. */
const bloom = (paint: Paint, heart: Paint, halo: string) =>
  shine(110, 95, 94, halo, 'c0') +
  moved(
    110,
    164,
    fan(
      [
        [104, 22, 78],
        [112, 25, 52],
        [120, 28, 26],
        [124, 28, 0],
      ],
      paint,
    ) +
      fan(
        [
          [84, 22, 62],
          [74, 22, 36],
          [62, 20, 12],
        ],
        heart,
      ),
  );

export default {
  back: picture(WIDE, HIGH, back()),
  front: picture(WIDE, HIGH, front()),
  bud: picture(300, 396, bud()),
  light: picture(220, 840, light()),
  petal: picture(44, 60, moved(22, 54, petal(50, 14, 0, pink))),
  wish18: picture(220, 190, bloom(['#c9b4f4', '#8a6ad0', '#4a3690'], ['#fff6d8', '#f7d27c', '#d0883c'], '#a98aff')),
  wish19: picture(220, 190, bloom(pink, white, '#ffb0c8')),
} satisfies Recipes;
