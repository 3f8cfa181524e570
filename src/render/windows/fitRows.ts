/** Makes windows only as high as the rows of their lists. */

import type { List, View } from '#engine';

/** The height of each window in its scene. */
const fullHeights = new WeakMap<View, number>();

interface Options {
  /** Number of entries, if the list doesn't have them yet, or needs space for more. */
  count?: number;
  /** Leaves space for the placeholder of an empty list. */
  minRows?: number;
}

/**
 * Fits a window's height to its list, up to the height in its scene. The list has to follow it, by
 * `top` and `bottom`. If rows come and go, call this only on opening, so that no button moves.
 */
export function fitRows(window: View, list: List, { count, minRows = 3 }: Options = {}) {
  const full = fullHeights.get(window) ?? window.height;
  fullHeights.set(window, full);
  const missing = list.heightFor(count ?? list.array.length, minRows) - list.height;
  window.height = Math.min(full, window.height + missing);
}
