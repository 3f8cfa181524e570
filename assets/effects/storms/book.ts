/** 泼墨成书: a scroll unrolls behind the fighters, and one throw of ink becomes its writing. */

import { ball, lit, paints, rod } from '#art/brushes/index';
import { chance } from '../../../tools/art/land';
import { down } from '../../../tools/art/paint';
import { disc, line, rect, shape } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { type Point, polar, stroke, times } from '../strokes';

const { red, gold } = paints;
const INK = '#1c1634';
/**
 * TOP is a position and HIGH a length: the paper ends at -270 + 480 = 210. Paper, rollers and
 * columns are all placed from these two.
 */
const [TOP, HIGH] = [-270, 480];

/** From its left edge on; half as wide as it is shown. */
const paper =
  rect(0, TOP, 400, HIGH, 0, down('#8c2434', '#6a1a2c')) +
  rect(0, TOP + 8, 400, 4, 0, gold[1]) +
  rect(0, TOP + HIGH - 12, 400, 4, 0, gold[1]) +
  rect(0, TOP + 22, 400, HIGH - 44, 0, down('#fffaea', '#f8e9c4 70%', '#e6cc98')) +
  rect(0, TOP + 22, 400, 3, 0, '#d8a860') +
  rect(0, TOP + HIGH - 25, 400, 3, 0, '#d8a860');
/**
 * Stands on x 0, so that its x in an act is where it is seen. The rod sticks out 14 above and
 * below the paper, and the knobs sit 12 beyond its ends.
 */
const roller = rod(`M0,${TOP - 14} V${TOP + HIGH + 14}`, red, 34) + ball(0, TOP - 26, 18, gold) + ball(0, TOP + HIGH + 26, 18, gold);

/**
 * The fill is already set here, so another colour has to come in through a style, as the seal
 * does: a style wins over the attribute, while a second fill attribute would be a duplicate.
 */
const written = (text: string, size: number, x: number, y: number, more = '') =>
  `<text font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle" x="${x}" y="${y}" fill="${INK}" ${more}>${text}</text>`;
/**
 * Read from the right, as books are; with signs that foes, whose storms are mirrored, don't write
 * the wrong way round.
 */
const columns = ['天文日出', '山高木茂', '大雨金田', '王土共里'].map((text) =>
  [...text].map((one, at) => written(one, 74, 0, TOP + 100 + at * 78)).join(''),
);

/** A stroke of the wet brush that runs dry: its bristles part. */
const swing: Point[] = [
  [0, 60],
  [120, 110],
  [290, 40],
  [470, -70],
  [640, -96],
  [760, -40],
];
/**
 * From back to front: the broad body, nine bristles at its dry end, five pale gaps between them
 * and a violet sheen along the first four points.
 */
const brushed =
  shape(stroke(swing, 150, 0.3), INK) +
  times(9, (at) => {
    // Spreads the bristles from -60 to 60 in steps of 15.
    const off = -60 + at * 15;
    // Uses the last four points of the swing. The bristles draw together towards the end, where an
    // offset of 60 has shrunk to 49.2, and stop at three different lengths, so that the edge looks
    // torn.
    const dry = swing.slice(2).map(([x, y], point): Point => [x + 26 + (at % 3) * 22, y + off * (1 - point * 0.06)]);
    return shape(stroke(dry, 15, 0.2), INK);
  }).join('') +
  times(5, (at) =>
    shape(
      stroke(
        swing.slice(2).map(([x, y]): Point => [x + at * 14, y - 42 + at * 21]),
        5,
        0.7,
      ),
      '#fbf0d4',
      'opacity=".8"',
    ),
  ).join('') +
  shape(
    stroke(
      swing.slice(0, 4).map(([x, y]): Point => [x + 16, y - 30]),
      16,
      0.5,
    ),
    '#6a58b4',
    'opacity=".55"',
  );

/**
 * All draws come from this one generator in turn, so adding or moving a call changes the arms that
 * follow.
 */
const next = chance(11);
const splash =
  times(19, (at) => {
    // Nineteen arms 19° apart go around once; the draw makes their spacing uneven.
    const angle = at * 19 + next() * 10;
    // A draw of 0.5 gives a reach of 146, with the loose drop's middle at 160. The arms start at
    // 24, hidden under the disc of 78.
    const far = 96 + next() * 100;
    return (
      shape(stroke([polar(angle, 24), polar(angle + 4, far * 0.6), polar(angle, far)], 34 + next() * 26, 0.1), INK) +
      disc(...polar(angle, far + 14), 5 + next() * 10, INK)
    );
  }).join('') +
  disc(0, 0, 78, INK) +
  shape(
    stroke(
      [
        [-44, 6],
        [-36, -34],
        [6, -50],
      ],
      14,
      0.5,
    ),
    '#6a58b4',
    'opacity=".7"',
  );
/**
 * The tail points to the right, which the turn in the effect relies on.
 */
const blot = disc(0, 0, 15, INK) + shape('M-12,-8 L40,-3 L40,3 L-12,8Z', INK);

const seal =
  lit('M-46,-46 H46 V46 H-46Z', ['#f06048', '#d02c34', '#8c1428'], { depth: 4, ink: '#8c1428' }) +
  written('墨', 80, 0, 28, 'style="fill:#fff4e0"') +
  line('M-36,-36 H36 V36 H-36Z', '#fff4e0', 4);

/**
 * Paper 400 wide at 2.05 covers -410 to 410. The moving roller shares its 280 and its glide, and
 * so stays on the paper's edge; change them together. The brush arrives at 500, just after the
 * splash bursts at 480, and the seal is pressed on last, at 700.
 */
export const book: Effect = {
  texiao: once(
    1060,
    act(paper, [0, { x: -410, size: [0.02, 1] }], [280, { size: [2.05, 1], glide: 'slowDown' }], [800, {}], [1040, { light: 0 }]),
    row(4, (at) =>
      act(
        columns[at]!,
        [0, { x: 225 - at * 150, light: 0 }],
        [300 + at * 50, {}],
        [400 + at * 50, { light: 30 }],
        [560 + at * 40, { light: 88 }],
        [800, {}],
        [1000, { light: 0 }],
      ),
    ),
    // The end from which it unrolls is only in view on wide screens.
    act(roller, [0, { x: -408 }], [800, {}], [1040, { light: 0 }]),
    act(roller, [0, { x: -400 }], [280, { x: 408, glide: 'slowDown' }], [800, {}], [1040, { light: 0 }]),
    act(
      brushed,
      [0, { x: -390, y: -40, size: [0.02, 0.5], light: 0 }],
      [250, { light: 100, glide: 'jump' }],
      [500, { size: [1, 1], glide: 'speedUp' }],
      [600, {}],
      [720, { light: 0 }],
    ),
    act(
      splash,
      [0, { x: 200, y: -50, size: 0.3, light: 0 }],
      [480, { light: 100, glide: 'jump' }],
      [560, { size: 1.25, glide: 'slowDown' }],
      [660, {}],
      [800, { size: 1.3, light: 0 }],
    ),
    row(9, (at) => {
      // A direction of length 1, stretched below to 330 sideways and 250 up and down. Nine steps
      // of 33° from -130 leave a gap on the left, where the brush came from.
      const [x, y] = polar(-130 + at * 33, 1);
      // Half a turn more than the direction of flight, so that the tail trails behind: a blot
      // flying at -130 is turned to 50.
      return act(
        blot,
        [0, { x: 200, y: -50, size: 0.5 + (at % 3) * 0.4, turn: 180 - 130 + at * 33, light: 0 }],
        [480, { light: 100, glide: 'jump' }],
        [760, { x: 200 + x * 330, y: -50 + y * 250, glide: 'slowDown' }],
        [900, { light: 0 }],
      );
    }),
    act(
      seal,
      [0, { x: -236, y: 128, size: 1.8, turn: -8, light: 0 }],
      [620, {}],
      [700, { size: 1, light: 100, glide: 'speedUp' }],
      [820, {}],
      [1040, { light: 0 }],
    ),
  ),
};
