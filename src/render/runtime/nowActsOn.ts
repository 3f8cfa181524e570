/**
 * Buttons that act on whatever is current, such as an opponent or a boss. The server may replace it
 * at any moment, and a tap that comes just then was meant for what was there before.
 */

import type { Node } from '#engine';

/** What each visible button or list acts on. */
const known = new WeakMap<Node, string>();

/**
 * Ignores taps for a moment if the button or list acts on something else than a moment ago. Call it
 * whenever that is drawn, with its ids.
 */
export function nowActsOn(target: Node, ...ids: unknown[]) {
  const before = known.get(target);
  const now = ids.join();
  known.set(target, now);
  target.once('undisplay', known, known.delete, [target]);
  if (before !== undefined && before !== now) target.ignoreEarlyClicks();
}
