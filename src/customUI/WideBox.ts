/** What is written on a scene's picture, around the picture's middle: on wide screens it grows with it, and stays in its place. */

import { stage } from '#engine';
import { GrowingBox } from './GrowingBox';

export class WideBox extends GrowingBox {
  /** Width in pixels that its content fills: it grows on wider screens. */
  reach = 750;

  protected get growth(): number {
    return Math.max(1, stage.width / this.reach);
  }
}
