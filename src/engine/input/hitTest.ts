/** Hit testing: finds the node at a point. */

import { type Circle, fromParent, type Point, type Rect } from '../node/matrix';
import type { Node } from '../node/node';

/**
 * Returns the topmost node at a point of its parent. A node with a size is hit within its
 * rectangle, others only through their children. Passive pictures and texts don't cover what is
 * below them; they are returned only if nothing else is hit.
 */
export function hitTest(node: Node, point: Point): Node | undefined {
  if (!node.visible || !node.mouseEnabled) return undefined;
  const localPoint = fromParent(node, point);
  if (node.clip && !isInside(node.clip, localPoint)) return undefined;
  let passive: Node | undefined;
  const children = node.ownChildren;
  for (let i = children.length - 1; i >= 0; i--) {
    const hit = hitTest(children[i]!, localPoint);
    if (hit && !hit.isPassive) return hit;
    passive ??= hit;
  }
  if (isHitItself(node, localPoint)) return node;
  const isBox = !node.mouseThrough && !node.isPassive;
  return passive && isBox ? node : passive;
}

/** Whether a node that was hit before can still receive events. */
export function isReachable(node: Node): boolean {
  if (!node.displayed) return false;
  for (let at: Node | null = node; at; at = at.parent) {
    if (!at.visible || !at.mouseEnabled) return false;
  }
  return true;
}

/** Whether a tap on the centre of a node reaches it, so that nothing covers it. */
export function takesTaps(node: Node): boolean {
  let root = node;
  while (root.parent) root = root.parent;
  const hit = hitTest(root, node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
  return !!hit && node.contains(hit);
}

function isHitItself(node: Node, point: Point): boolean {
  if (node.hitArea) return isInside(node.hitArea, point);
  if (node.mouseThrough || !node.hasArea) return false;
  return isInside({ x: 0, y: 0, width: node.width, height: node.height }, point);
}

export function isInside(area: Rect | Circle, point: Point): boolean {
  if ('radius' in area) return Math.hypot(point.x - area.x, point.y - area.y) < area.radius;
  return (
    point.x >= area.x &&
    point.y >= area.y &&
    point.x < area.x + area.width &&
    point.y < area.y + area.height
  );
}
