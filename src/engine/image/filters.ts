/** Colour effects for the `filters` of a node. */

import { ColorMatrixFilter } from 'pixi.js';

/** Four lines of five numbers: shares of red, green, blue and alpha, and an offset of 0 to 255, for each of the four. */
type ColorMatrix = readonly number[];

/** Share one filter among all nodes that need it. */
export class ColorFilter {
  private painted: ColorMatrixFilter | undefined;

  constructor(readonly matrix: ColorMatrix) {}

  /** What the rendering library draws, made when it is first needed. */
  get paint(): object {
    if (!this.painted) {
      this.painted = new ColorMatrixFilter({ resolution: 'inherit' });
      this.painted.matrix = this.matrix.map((value, at) =>
        at % 5 === 4 ? value / 255 : value,
      ) as never;
    }
    return this.painted;
  }
}

const luminance = [0.3086, 0.6094, 0.082, 0, 0];

/** Takes the colour away; a node's `gray` does the same and is cheaper to write. */
export const grayFilter = new ColorFilter([
  ...luminance,
  ...luminance,
  ...luminance,
  0,
  0,
  0,
  1,
  0,
]);

/** From -100, black, to 100, white. */
export function brightness(percent: number): ColorFilter {
  const offset = percent * 2.55;
  return new ColorFilter([
    ...[1, 0, 0, 0, offset],
    ...[0, 1, 0, 0, offset],
    ...[0, 0, 1, 0, offset],
    ...[0, 0, 0, 1, 0],
  ]);
}
