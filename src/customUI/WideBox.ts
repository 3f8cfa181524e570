/** What is written on a scene's picture, around the picture's middle: on wide screens it grows with it, and stays in its place. */

import { stage } from '#engine';
import { GrowingBox } from './GrowingBox';

const USUAL = 750;

export class WideBox extends GrowingBox {
  protected get growth(): number {
    return Math.max(1, stage.width / USUAL);
  }
}
