/** Converts points between a node's coordinates and its parent's. */

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

export interface Circle extends Point {
  radius: number;
}

/** Position of a node in its parent; angles in degrees. */
export interface Transform extends Point {
  readonly originX: number;
  readonly originY: number;
  scaleX: number;
  scaleY: number;
  rotation: number;
  skewX: number;
  skewY: number;
}

const RADIANS = Math.PI / 180;

/**
 * The linear part of the transform matrix; undefined for nodes that are neither rotated nor skewed.
 */
function axesOf(node: Transform) {
  if (!node.rotation && !node.skewX && !node.skewY) return undefined;
  const alongX = (node.rotation + node.skewY) * RADIANS;
  const alongY = (node.rotation - node.skewX) * RADIANS;
  return {
    a: Math.cos(alongX) * node.scaleX,
    b: Math.sin(alongX) * node.scaleX,
    c: -Math.sin(alongY) * node.scaleY,
    d: Math.cos(alongY) * node.scaleY,
  };
}

export function toParent(node: Transform, point: Point): Point {
  const x = point.x - node.originX;
  const y = point.y - node.originY;
  const axes = axesOf(node);
  if (!axes) return { x: node.x + x * node.scaleX, y: node.y + y * node.scaleY };
  return { x: node.x + x * axes.a + y * axes.c, y: node.y + x * axes.b + y * axes.d };
}

export function fromParent(node: Transform, point: Point): Point {
  const x = point.x - node.x;
  const y = point.y - node.y;
  const axes = axesOf(node);
  if (!axes) return { x: x / node.scaleX + node.originX, y: y / node.scaleY + node.originY };
  const area = axes.a * axes.d - axes.b * axes.c;
  return {
    x: (x * axes.d - y * axes.c) / area + node.originX,
    y: (y * axes.a - x * axes.b) / area + node.originY,
  };
}
