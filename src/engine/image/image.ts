/** A picture from a file or an atlas, plain or in nine slices, as large as the file unless it is given a size. */

import { Node } from '../node/node';

export class Image extends Node {
  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  /** Path of the picture, relative to the resource root. */
  skin = '';
  /** "top,right,bottom,left": margins that keep their size when the picture is stretched; ",1" behind tiles the middle. */
  sizeGrid = '';
  /** Shows one of `count` equal parts that lie below each other in the picture. */
  part: { index: number; count: number } | undefined;
}
