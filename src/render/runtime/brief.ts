/** Long texts in two lines, for cells. */

import type { HTMLDivElement } from '#engine';

const LINES = 2;

/** After how many characters a text has to end, so that its last line has `room` for dots; 0 when all of it fits. */
export function endOfTwoLines({ characters, width }: HTMLDivElement, room: number): number {
  const lines = [...new Set(characters.map(({ y }) => y))].sort((a, b) => a - b);
  if (lines.length <= LINES) return 0;
  const last = lines[LINES - 1]!;
  return characters.findIndex(({ x, y }) => y > last || (y === last && x >= width - room));
}
