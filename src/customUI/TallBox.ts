/** Who stands in a scene: on screens that are longer than usual he grows with it, and isn't left small below an empty sky. */

import { stage } from '#engine';
import { GrowingBox } from './GrowingBox';

const USUAL = 1334;
/** So much longer, he is as large as he gets. */
const LONGEST = 290;
const MOST = 0.3;

export const tallGrowth = () =>
  1 + MOST * Math.min(1, Math.max(0, (stage.height - USUAL) / LONGEST));

export class TallBox extends GrowingBox {
  protected get growth(): number {
    return tallGrowth();
  }
}
