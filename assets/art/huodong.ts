/** Events: dice, eggs and the marks of their tabs. */

import { disc, down, many, picture, type Recipes, range, rect, shape, sign } from '#art';
import { inTables } from '#art/tables';

/** Where the dots lie on a face that reaches 50 to all sides. */
const corners = { one: '-24,-24 24,24', other: '24,-24 -24,24', sides: '-24,0 24,0' };
const dots: Record<number, string> = {
  1: '0,0',
  2: corners.one,
  3: `${corners.one} 0,0`,
  4: `${corners.one} ${corners.other}`,
  5: `${corners.one} ${corners.other} 0,0`,
  6: `${corners.one} ${corners.other} ${corners.sides}`,
};
const HALF = 50;
const face = (count: number, paint: string, matrix: string) =>
  `<g transform="matrix(${matrix})">${rect(-HALF, -HALF, 2 * HALF, 2 * HALF, 14, paint, 'stroke="#4a2430" stroke-width="3"')}${dots[
    count
  ]!.split(' ')
    .map((dot) => disc(...(dot.split(',').map(Number) as [number, number]), count === 1 ? 16 : 10, '#c8283c'))
    .join('')}</g>`;

/** A die as it lies on a table; the upper face counts, and opposite ones make seven. */
const die = (count: number) => {
  const [left, right] = range(1, 6).filter((other) => other !== count && other !== 7 - count);
  return picture(
    200,
    220,
    // Only between the faces: their round corners are those of the die.
    shape('M100,26 L174,68 V152 L100,196 L26,152 V68Z', '#e8d0b8') +
      face(count, down('#ffffff', '#fff4e4'), '0.86,0.48,-0.86,0.48,100,62') +
      face(left!, down('#f8e4cc', '#e8c8a8'), '0.86,0.48,0,0.96,57,134') +
      face(right!, down('#ecd0b0', '#d4ac8a'), '0.86,-0.48,0,0.96,143,134'),
  );
};

/** A stone of a board of luck, 132 x 118. */
export const stone = (light: string, dark: string, edge: string) =>
  picture(
    132,
    118,
    rect(2, 8, 128, 108, 18, edge) +
      rect(3, 3, 126, 104, 16, down(light, dark), `stroke="${edge}" stroke-width="4"`) +
      rect(10, 10, 112, 90, 11, 'none', 'stroke="#ffffff" stroke-width="2" opacity=".45"'),
  );

export default {
  // Tabs, each with a second picture for the chosen one.
  ...inTables(/^页签资源/, ['', '_1']),
  ...many('', range(1, 6), die),
  stone0: stone('#fff6e0', '#ecd8b0', '#a8783c'),
  stone1: stone('#d8f4e8', '#9cd0bc', '#3c7c6c'),
  /** Of the grand prize. */
  stone_grand: stone('#ff8a70', '#c02c38', '#ffd46a'),
  /** Reached. */
  stone_lit: stone('#fff6b0', '#ffc23c', '#ffffff'),
  egg: sign('big-egg', 150, 'gold'),
  hammer: sign('thor-hammer', 110, 'silver'),
} satisfies Recipes;
