/** Finds the node under a point. */

import { type Circle, fromParent, type Point, type Rect } from '../node/matrix';
import type { Node } from '../node/node';

/**
 * The topmost node at a point of its parent. A node with a size is hit in its rectangle, another one
 * where its children are. Passive pictures and texts hide nothing behind them; one is found only
 * where there is nothing else.
 */
export function hitTest(node: Node, point: Point): Node | undefined {
  if (!node.visible || !node.mouseEnabled) return undefined;
  const at = fromParent(node, point);
  if (node.clip && !holds(node.clip, at)) return undefined;
  let passive: Node | undefined;
  const children = node.ownChildren;
  for (let i = children.length - 1; i >= 0; i--) {
    const hit = hitTest(children[i]!, at);
    if (hit && !hit.isPassive) return hit;
    passive ??= hit;
  }
  if (isHitItself(node, at)) return node;
  const isBox = !node.mouseThrough && !node.isPassive;
  return passive && isBox ? node : passive;
}

/** Whether the pointer can still reach a node that it hit before. */
export function isReachable(node: Node): boolean {
  if (!node.displayed) return false;
  for (let at: Node | null = node; at; at = at.parent) {
    if (!at.visible || !at.mouseEnabled) return false;
  }
  return true;
}

/** Whether a tap in the middle of a node comes to it, and not to something that lies over it. */
export function takesTaps(node: Node): boolean {
  let root = node;
  while (root.parent) root = root.parent;
  const hit = hitTest(root, node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
  return !!hit && node.contains(hit);
}

function isHitItself(node: Node, at: Point): boolean {
  if (node.hitArea) return holds(node.hitArea, at);
  if (node.mouseThrough || !node.hasArea) return false;
  return holds({ x: 0, y: 0, width: node.width, height: node.height }, at);
}

export function holds(area: Rect | Circle, at: Point): boolean {
  if ('radius' in area) return Math.hypot(at.x - area.x, at.y - area.y) < area.radius;
  return (
    at.x >= area.x && at.y >= area.y && at.x < area.x + area.width && at.y < area.y + area.height
  );
}
