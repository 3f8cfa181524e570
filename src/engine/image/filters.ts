/** Colour filters for the `filters` of a node. */

/**
 * Four rows of five numbers: factors for red, green, blue and alpha, and an offset from 0 to 255.
 */
type ColorMatrix = readonly number[];

/** Share one instance among all nodes that need it. */
export class ColorFilter {
  /**
   * The matrix as 4 x 4, for colours premultiplied by alpha: the offset becomes a factor of alpha.
   */
  readonly shares: readonly number[];

  constructor(matrix: ColorMatrix) {
    this.shares = [0, 5, 10, 15].flatMap((line) => {
      const alpha = matrix[line + 3]! + matrix[line + 4]! / 255;
      return [...matrix.slice(line, line + 3), alpha];
    });
  }
}

const luminance = [0.3086, 0.6094, 0.082, 0, 0];

/** Removes the colour, like the simpler `gray` of a node. */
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

/** From -100 (black) to 100 (white). */
export function brightness(percent: number): ColorFilter {
  const offset = percent * 2.55;
  return new ColorFilter([
    ...[1, 0, 0, 0, offset],
    ...[0, 1, 0, 0, offset],
    ...[0, 0, 1, 0, offset],
    ...[0, 0, 0, 1, 0],
  ]);
}
