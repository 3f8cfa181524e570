/**
 * The dice of 吉星高照: as they lie on the table, and as the result shows them. Sixes are gold, so
 * one counts them at a glance.
 */

import { disc, down, many, oval, type Picture, picture, type Recipes, range, rect } from '#art';

const SIX = 6;
const [LOW, MID, HIGH] = [26, 50, 74];
const corners = [
  [LOW, LOW],
  [HIGH, HIGH],
] as const;
const others = [
  [HIGH, LOW],
  [LOW, HIGH],
] as const;
const middle = [MID, MID] as const;
const pips: Record<number, readonly (readonly [number, number])[]> = {
  1: [middle],
  2: others,
  3: [...others, middle],
  4: [...corners, ...others],
  5: [...corners, ...others, middle],
  6: [...corners, ...others, [LOW, MID], [HIGH, MID]],
};

/** A face, 100 wide. */
const face = (points: number, fill: string, edge: string, dots: string) =>
  rect(2, 2, 96, 96, 18, fill, `stroke="${edge}" stroke-width="4"`) +
  pips[points]!.map(([x, y]) => disc(x, y, points === 1 ? 14 : 9.5, dots)).join('');

const looks = {
  white: { top: down('#ffffff', '#e9e6f8'), left: '#cfcbe8', right: '#aaa5cf', edge: '#47416e', dots: '#2c2850', side: '#c0283a' },
  gold: { top: down('#fff0b0', '#f6c750'), left: '#dda238', right: '#b57824', edge: '#6a3c14', dots: '#6e2a14', side: '#7a3418' },
};
const lookOf = (points: number) => looks[points === SIX ? 'gold' : 'white'];

/**
 * What else is to be seen of a die that shows so many points; never a six, which would be counted.
 */
const sides: Record<number, readonly [number, number]> = { 1: [2, 3], 2: [3, 1], 3: [1, 2], 4: [5, 1], 5: [1, 3], 6: [3, 5] };

const slanted = (matrix: string, drawing: string) => `<g transform="matrix(${matrix})">${drawing}</g>`;

function lying(points: number): Picture {
  const { top, left, right, edge, dots, side } = lookOf(points);
  const [one, other] = sides[points]!;
  return picture(
    110,
    116,
    oval(55, 92, 52, 20, '#08041c', 'opacity=".45"') +
      slanted('.5 .27 0 .46 5 31', face(one, left, edge, side)) +
      slanted('.5 -.27 0 .46 55 58', face(other, right, edge, side)) +
      slanted('.5 .27 -.5 .27 55 4', face(points, top, edge, dots)),
  );
}

function flat(points: number): Picture {
  const { top, right, edge, dots } = lookOf(points);
  return picture(100, 106, rect(2, 12, 96, 92, 18, right, `stroke="${edge}" stroke-width="4"`) + face(points, top, edge, dots));
}

export default {
  ...many('', range(1, SIX), lying),
  ...many(
    '',
    range(1, SIX).map((points) => points * 11),
    (twice) => flat(twice / 11),
  ),
} satisfies Recipes;
