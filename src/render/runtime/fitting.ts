/** Shrinks the items of a row if they don't fit side by side. */

interface Places {
  /** Available width. */
  room: number;
  /** Width of an item, and gap between two. */
  size: number;
  gap: number;
  /** Vertical position of items in full size. */
  top: number;
}

/** Returns size and position of a list with `things` items. */
export function fitting(things: number, { room, size, gap, top }: Places) {
  const width = Math.max(1, things) * (size + gap) - gap;
  const scale = Math.min(1, room / width);
  return { width, scaleX: scale, scaleY: scale, y: top + (size * (1 - scale)) / 2 };
}
