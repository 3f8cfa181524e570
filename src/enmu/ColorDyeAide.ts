/** Dyes for pictures and figures. */

import { ColorFilter, grayFilter, type Node } from '#engine';

export class ColorDyeAide {
  static readonly DTT_Null = 0;
  static readonly DTT_1 = 1;
  static readonly DTT_2 = 2;
  static readonly DTT_3 = 3;
  /** Grey. */
  static readonly DTT_4 = 4;

  /** Returns the colour filter of a dye, which is shared by all nodes. */
  static GetCFilter(dye: number): ColorFilter | undefined {
    return filters[dye];
  }

  /** Sets a dye as the node's only filter; without one, restores the original colours. */
  static dye(node: Node, dye: number = ColorDyeAide.DTT_Null) {
    const filter = filters[dye];
    node.filters = filter && [filter];
  }
}

/**
 * Colour matrices: each row computes red, green, blue or alpha from the four channels and an
 * offset.
 */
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
