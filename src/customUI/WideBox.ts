/**
 * Content that belongs to a scene's picture: on wide screens it scales with the picture around its
 * centre.
 */

import { stage } from '#engine';
import { GrowingBox } from './GrowingBox';

export class WideBox extends GrowingBox {
  /** Width in pixels that the content fills without scaling. */
  reach = 750;

  protected get growth(): number {
    return Math.max(1, stage.width / this.reach);
  }
}
