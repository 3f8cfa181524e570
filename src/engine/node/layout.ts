/** Distances to the parent's edges or centre, by which a node is placed and stretched. */

export interface Layout {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  /** Distance of the node's centre from the parent's. */
  centerX?: number;
  centerY?: number;
}

interface Span {
  /** Where the near edge lies in the parent. */
  start: number;
  /** The new size when both edges are bound. */
  size?: number;
}

/** Finds one axis of a node's place; nothing when no distance is given on it. */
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
