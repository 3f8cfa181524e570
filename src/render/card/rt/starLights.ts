/** Marks cards of heroes with many stars: first a golden frame, then moving lights. */

import type { Node } from '#engine';
import { EffUtils } from '../../eff/EffUtils';

/** Minimum stars for the frame, the lights, and brighter lights. */
const MIN_FRAME_STARS = 11;
const MIN_LIGHT_STARS = 16;
const MIN_BRIGHT_STARS = 21;
/** Delay in ms between neighbouring cells, so that they don't pulse in sync. */
const DELAY_MS = 150;

export const isFramed = (stars: number) => stars >= MIN_FRAME_STARS && stars < MIN_LIGHT_STARS;

/** Plays or hides the lights in the cell's box "coloreff". */
export function shine(cell: Node, stars: number) {
  const lights = cell.getChildByName('coloreff');
  if (!lights) return;
  lights.visible = stars >= MIN_LIGHT_STARS;
  if (!lights.visible) return;
  const effect = stars >= MIN_BRIGHT_STARS ? '11123' : '11122';
  const start = DELAY_MS * (cell.parent?.childIndex(cell) ?? 0);
  EffUtils.playSkEffect(lights, effect, 'texiao', true, start, false, false, 'lights');
}
