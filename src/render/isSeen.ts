/** Whether something is on the screen: neither itself nor anything around it is hidden. */

import type { Node } from '#engine';

export function isSeen(node: Node): boolean {
  if (!node.displayed) return false;
  for (let at: Node | null = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
