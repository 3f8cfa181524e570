/** Anchors a node to its parent's edges or centre. */

export interface Layout {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  /** Distance between the centres of node and parent. */
  centerX?: number;
  centerY?: number;
}

interface Span {
  /** Position of the near edge in the parent. */
  start: number;
  /** The new size if both edges are bound. */
  size?: number;
}

/** Computes position and size on one axis; undefined if no distance is set. */
export function spanOf(
  near: number | undefined,
  far: number | undefined,
  center: number | undefined,
  room: number,
  size: number,
): Span | undefined {
  if (center !== undefined) return { start: (room - size) / 2 + center };
  if (near !== undefined) {
    return far === undefined ? { start: near } : { start: near, size: room - near - far };
  }
  return far === undefined ? undefined : { start: room - far - size };
}
