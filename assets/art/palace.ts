/**
 * The five panes of the star in the heroes' palace: dark in the window, and lit, one for each part
 * of a recipe.
 */

import { corners, many, mix, moved, picture, polygon, type Recipes, shape, shine } from '#art';

const SIZE = 424;
const OUTER = 190;
const INNER = 82;

/** Light and shaded side of each, from the top clockwise. */
const colors = [
  ['#ffd873', '#e08a24'],
  ['#ff9a78', '#c8342c'],
  ['#d9a0ff', '#8a44c8'],
  ['#8ac8ff', '#2c6cc8'],
  ['#7ae8b0', '#1f8a5c'],
] as const;

const tips = corners(5, OUTER);
const hollows = corners(5, INNER, INNER, 36);

export const panes = tips.map((tip, at) => {
  const before = hollows[(at + 4) % 5]!;
  const after = hollows[at]!;
  const point = (light: string, shade: string) =>
    [
      [before, light],
      [after, shade],
    ]
      .map(([side, color]) =>
        shape(polygon([[0, 0], side as typeof tip, tip]), color as string, 'stroke="#1d1430" stroke-width="5" stroke-linejoin="round"'),
      )
      .join('');
  const [light, shade] = colors[at]!;
  return {
    // Glass without light behind it still has a breath of its colour.
    dark: point(mix(light, '#1c1648', 0.58), mix(shade, '#141036', 0.56)),
    lit: shine(tip[0] * 0.55, tip[1] * 0.55, 110, light, '90') + point(light, shade),
  };
});

export default many('pane', [0, 1, 2, 3, 4], (at) => picture(SIZE, SIZE, moved(SIZE / 2, SIZE / 2, panes[at]!.lit))) satisfies Recipes;
