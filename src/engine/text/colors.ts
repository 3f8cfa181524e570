/** Converts colour strings to numbers for the rendering library. */

import { Color } from 'pixi.js';
import { reportError } from '../core/errors';
import { getOrMake } from '../core/maps';

const known = new Map<string, number>();

/** Returns blue, green and red in one number; black for invalid colours. */
export function bgrOf(color: string): number {
  return getOrMake(known, color, () => parse(color));
}

function parse(color: string): number {
  try {
    return Color.shared.setValue(color).toBgrNumber();
  } catch (error) {
    reportError(error, 'color');
    return 0;
  }
}
