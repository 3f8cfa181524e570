/**
 * Achievements and insights: the rod of the scroll that tells of a deed, and the gleam over what
 * can be learned.
 */

import { boxPath, disc, down, lit, paints, picture, type Recipes, rect, shape } from '#art';

const knob = (y: number) => disc(15, y, 8, '#e5b04f', 'stroke="#3a2430" stroke-width="3"');

export default {
  rod: picture(30, 148, knob(10) + knob(138) + lit(boxPath(5, 14, 20, 120, 6), paints.wood, { depth: 5 })),
  /** Behind points. */
  tag: picture(66, 34, rect(2, 2, 62, 30, 15, down('#d8404c', '#a81e30'), 'stroke="#5a1220" stroke-width="2.4"'), { grid: '0,17,0,17' }),
  gleam: picture(110, 134, shape('M44,0 H110 L66,134 H0Z', '#ffffffa0')),
} satisfies Recipes;
