/** Marks cards of heroes with many stars: first a golden frame, then moving lights. */

import type { Node } from '#engine';
import { EffUtils } from '../../eff/EffUtils';

/** Minimum stars for the frame, the lights, and brighter lights. */
const FRAMED = 11;
const SHINING = 16;
const BRILLIANT = 21;
/** Delay in ms between neighbouring cells, so that they don't pulse in sync. */
const DELAY = 150;

export const isFramed = (stars: number) => stars >= FRAMED && stars < SHINING;

/** Plays or hides the lights in the cell's box "coloreff". */
export function shine(cell: Node, stars: number) {
  const lights = cell.getChildByName('coloreff');
  if (!lights) return;
  lights.visible = stars >= SHINING;
  if (!lights.visible) return;
  const effect = stars >= BRILLIANT ? '11123' : '11122';
  const start = DELAY * (cell.parent?.childIndex(cell) ?? 0);
  EffUtils.playSkEffect(lights, effect, 'texiao', true, start, false, false, 'lights');
}
