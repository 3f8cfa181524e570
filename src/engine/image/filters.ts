/** Colour effects for the `filters` of a node. */

/** Four lines of five numbers: shares of red, green, blue and alpha, and an offset of 0 to 255, for each of the four. */
type ColorMatrix = readonly number[];

/** Share one filter among all nodes that need it. */
export class ColorFilter {
  /** Four lines of four, for colours that have been multiplied by their alpha: an offset is a share of that. */
  readonly shares: readonly number[];

  constructor(matrix: ColorMatrix) {
    this.shares = [0, 5, 10, 15].flatMap((line) => {
      const alpha = matrix[line + 3]! + matrix[line + 4]! / 255;
      return [...matrix.slice(line, line + 3), alpha];
    });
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
