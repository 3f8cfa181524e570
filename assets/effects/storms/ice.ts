/**
 * 千里冰封: frost runs over the whole ground, and ice grows out of it, higher and higher towards
 * the foes.
 */

import { glow } from '../../../tools/art/paint';
import { line, moved, oval, shape } from '../../../tools/art/picture';
import { type Effect, once } from '../../../tools/motion/effect';
import { act, row } from '../acts';
import { times } from '../strokes';

const INK = '#1c3c84';

/** Six sides, of which three are seen: one in the light, one in the shade. */
function crystal(tall: number, half: number, turn: number, x: number): string {
  // The inner edges stand about a third of the half width from the middle, and the shoulders lie
  // at four fifths of the height. For 290 by 38 that is 12.9 and -232.
  const [a, b] = [half * 0.34, -tall * 0.8];
  // The foot is on y 0, so that a crystal can grow out of the ground. Uneven shoulders, 12 lower
  // on the left and 8 higher on the right, and a tip left of the middle keep it from looking
  // regular.
  const outline = `M${-half},0 L${-half * 1.1},${b + 12} L${-half * 0.3},${-tall} L${half * 1.1},${b - 8} L${half},0Z`;
  // The whole outline in middle blue is the front; the light and the dark side are laid over it.
  // The ink line comes last to cover their outer edges. The lean turns about the foot.
  return moved(
    x,
    0,
    shape(outline, '#4c9cec') +
      shape(`M${-half},0 L${-half * 1.1},${b + 12} L${-half * 0.3},${-tall} L${-a},${b + 30} L${-a},0Z`, '#d4f4ff') +
      shape(`M${a * 1.2},0 L${a * 1.4},${b + 20} L${-half * 0.3},${-tall} L${half * 1.1},${b - 8} L${half},0Z`, '#2c6ac8') +
      shape(
        `M${-half * 0.86},${-tall * 0.1} L${-half * 0.92},${b + 24} L${-half * 0.62},${b - 4} L${-half * 0.6},${-tall * 0.2}Z`,
        '#ffffff',
        'opacity=".9"',
      ) +
      line(`M${-a},${b + 30} L${-half * 0.3},${-tall} L${a * 1.4},${b + 20}`, '#f4fdff', 3, 'opacity=".8"') +
      line(outline, INK, 4),
    1,
    turn,
  );
}
/**
 * Six mounds, alternately white and bluish and 5 apart in height. Each is 0.56 of wide across,
 * more than the largest step of 0.44, so they overlap without a gap.
 */
const snow = (wide: number) =>
  [-1, -0.62, -0.2, 0.24, 0.66, 1]
    .map((x, at) => oval(x * wide, 4 + (at % 2) * 5, wide * 0.28, 15, at % 2 ? '#d8f0ff' : '#ffffff'))
    .join('');
/**
 * Crystals lean away from the middle, and later ones stand in front. The snow comes last, because
 * it hides their feet.
 */
const clusters = [
  crystal(170, 24, -26, -52) +
    crystal(190, 26, 24, 54) +
    crystal(290, 38, -4, 0) +
    crystal(110, 20, -44, -74) +
    crystal(120, 22, 42, 76) +
    snow(100),
  crystal(210, 30, -18, -38) + crystal(250, 36, 12, 30) + crystal(130, 22, 36, 72) + crystal(120, 20, -38, -66) + snow(92),
];

/**
 * The cracks are rotated first and then flattened, so that they lie on the ground like the oval.
 * The other way round they would form an upright circle.
 */
const frost =
  oval(0, 0, 200, 62, glow('#f4fdff', '#a8e4ffd0 55%', '#68b8f400')) +
  times(9, (at) =>
    line(
      'M0,0 L40,-4 L74,8 L128,2 M40,-4 L60,-22 L92,-24 M74,8 L96,24',
      '#ffffff',
      4,
      `opacity=".8" transform="scale(1 .36) rotate(${at * 40 + 8})"`,
    ),
  ).join('');
const flake = times(6, (at) => line('M0,0 V-24 M-7,-20 L0,-13 L7,-20', '#ffffff', 4, `transform="rotate(${at * 60})"`)).join('');
const gust = shape('M-230,0 C-120,-14 80,-12 230,0 C80,4 -120,6 -230,0Z', '#e8f8ff', 'opacity=".75"');

/** From the far lane to the near one, each from our side to theirs. */
const places = [-262, -20, 206].flatMap((y, lane) =>
  times(4, (at) => ({ x: -300 + at * 205 + lane * 8 - (lane === 1 ? 60 : 0), y, at, size: (0.52 + at * 0.14) * (0.8 + lane * 0.14) })),
);

/**
 * Frost lies at the bottom, then ice, gusts and flakes. The flakes start in a mixed order: 5 and
 * 12 share no factor, so (at * 5) % 12 gives twelve different delays, 0, 5, 10, 3 and so on. The
 * last one lands at 1200, within the 1320.
 */
export const ice: Effect = {
  texiao: once(
    1320,
    row(3, (at) =>
      act(
        frost,
        [0, { x: -330, y: [-250, -6, 220][at]!, size: [0.3, 0.6], light: 0 }],
        [160 + at * 30, {}],
        [300 + at * 30, { light: 90 }],
        [800, { x: 20, size: [2.3, 1.2], glide: 'even' }],
        [1000, {}],
        [1200, { light: 0 }],
      ),
    ),
    row(places.length, (index) => {
      const { x, y, at, size } = places[index]!;
      // Depends on the place in the lane and not on the lane, so the ice rises as one front across
      // the field: at 260, 430, 600 and 770.
      const grows = 260 + at * 170;
      // Height starts at 0 and shoots 18% too high before it settles. At the end the ice sinks and
      // widens as it fades, the last of it at 1300.
      return act(
        clusters[index % 2]!,
        [0, { x, y, size: [size, 0] }],
        [grows, {}],
        [grows + 70, { size: [size, size * 1.18], glide: 'slowDown' }],
        [grows + 130, { size }],
        [1100 + at * 20, {}],
        [1240 + at * 20, { size: [size * 1.1, size * 0.7], light: 0, glide: 'speedUp' }],
      );
    }),
    row(6, (at) =>
      act(
        gust,
        [0, { x: -700, y: -420 + at * 150, size: 0.8 + (at % 3) * 0.3, light: 70 }],
        [120 + at * 90, {}],
        [620 + at * 90, { x: 700, y: -450 + at * 150, glide: 'even' }],
      ),
    ),
    row(12, (at) =>
      act(
        flake,
        [0, { x: -480 - (at % 4) * 40, y: -430 + at * 76, size: 0.6 + (at % 3) * 0.4, light: 90 }],
        [60 + ((at * 5) % 12) * 40, {}],
        [760 + ((at * 5) % 12) * 40, { x: 480, y: -400 + at * 76 + (at % 2 ? 60 : -40), turn: 320, glide: 'even' }],
      ),
    ),
  ),
};
