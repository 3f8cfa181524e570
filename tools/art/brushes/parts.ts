/**
 * A hero's card is also the paper of which his fighter is cut. While it is, all of its pieces say
 * what they are, in the name of a group and the points that matter; in every other picture they are
 * the drawing alone.
 */

import type { Point } from './outline';

/**
 * What hangs on a fighter's bones. Clothes and heads say so by themselves; a card marks what they
 * can't know: `weapon` and `held` lie in the right and left hand, as one sees it, and `away` stays
 * at home.
 */
export type Part =
  | 'trunk'
  | 'skirt'
  | 'back'
  | 'head'
  | 'arm'
  | 'leg'
  /** Belong to the nearest arm, or leg. */
  | 'hand'
  | 'cuff'
  | 'boot'
  | 'weapon'
  | 'held'
  | 'away'
  /** The part of a face that changes when it blinks. */
  | 'eyes'
  /** Something solid; where it hangs is seen by what it touches. */
  | 'thing';

export type Lids = 'open' | 'shut' | 'hurt';

/** How a card is drawn while it is cut: its eyes, and the side on which the foe stands. */
export interface Cut {
  lids: Lids;
  side: 1 | -1;
}
let cut: Cut | undefined;

/** Draws something as pieces. */
export function inPieces<Drawn>(how: Cut, draw: () => Drawn): Drawn {
  cut = how;
  try {
    return draw();
  } finally {
    cut = undefined;
  }
}
export const cutting = () => cut;

export const part = (name: Part, drawing: string, ...points: readonly Point[]) =>
  cut ? `<g class="${name}" data-at="${points.join(' ')}">${drawing}</g>` : drawing;
