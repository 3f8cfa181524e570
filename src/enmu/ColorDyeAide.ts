/** Dyes for pictures and figures. */

import { ColorFilter, grayFilter, type Node } from '#engine';

export class ColorDyeAide {
  static readonly DTT_Null = 0;
  static readonly DTT_1 = 1;
  static readonly DTT_2 = 2;
  static readonly DTT_3 = 3;
  /** Grey. */
  static readonly DTT_4 = 4;

  /** The filter of a dye, one for all who wear it. */
  static GetCFilter(dye: number): ColorFilter | undefined {
    return filters[dye];
  }

  /** Gives a node this dye and no other filter; without one it gets its own colours back. */
  static dye(node: Node, dye: number = ColorDyeAide.DTT_Null) {
    const filter = filters[dye];
    node.filters = filter && [filter];
  }
}

/** Every line makes one of red, green, blue and alpha from shares of the four and an offset. */
const filters: Record<number, ColorFilter> = {
  1: new ColorFilter([
    ...[0.8, 0, 0, 0, 0],
    ...[0, 1.5, 0, 0, 20],
    ...[0, 0, 0.8, 0, 0],
    ...[0, 0, 0, 1, 0],
  ]),
  2: new ColorFilter([
    ...[0.9, 0, 0, 0, 0],
    ...[0, 1.5, 0, 0, 0],
    ...[0, 0, 1.5, 0, 100],
    ...[0, 0, 0, 1, 0],
  ]),
  3: new ColorFilter([
    ...[1.5, 0, 0, 0, 50],
    ...[0, 0.9, 0, 0, 0],
    ...[0, 0, 0.9, 0, 0],
    ...[0, 0, 0, 1, 0],
  ]),
  4: grayFilter,
};
