/** Rows show all that they bring: where there are more things than places, they shrink. */

interface Places {
  /** How wide they may lie together. */
  room: number;
  /** Of a thing, and the gap to the next one. */
  size: number;
  gap: number;
  /** Where a thing of full size lies. */
  top: number;
}

/** For the list of a row in which so many things lie. */
export function fitting(things: number, { room, size, gap, top }: Places) {
  const width = Math.max(1, things) * (size + gap) - gap;
  const scale = Math.min(1, room / width);
  return { width, scaleX: scale, scaleY: scale, y: top + (size * (1 - scale)) / 2 };
}
