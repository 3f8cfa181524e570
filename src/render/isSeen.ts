/** Whether a node is on the screen and neither it nor any of its parents is hidden. */

import type { Node } from '#engine';

export function isSeen(node: Node): boolean {
  if (!node.displayed) return false;
  for (let at: Node | null = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
