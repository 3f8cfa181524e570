/** What shows from afar that a hero has risen far: a gilt frame around his card, then lights that move along it. */

import type { Node } from '#engine';
import { EffUtils } from '../../eff/EffUtils';

/** The stars from which on he has the frame, the lights, and more of them. */
const FRAMED = 11;
const SHINING = 16;
const BRILLIANT = 21;
/** Neighbours don't shine in step. */
const DELAY = 150;

export const isFramed = (stars: number) => stars >= FRAMED && stars < SHINING;

/** Lights the box "coloreff" of a cell, or puts it out. */
export function shine(cell: Node, stars: number) {
  const lights = cell.getChildByName('coloreff');
  if (!lights) return;
  lights.visible = stars >= SHINING;
  if (!lights.visible) return;
  const effect = stars >= BRILLIANT ? '11123' : '11122';
  const start = DELAY * (cell.parent?.childIndex(cell) ?? 0);
  EffUtils.playSkEffect(lights, effect, 'texiao', true, start, false, false, 'lights');
}
