/** Long texts in two lines, for cells. */

import { cutMarkup, type HTMLDivElement } from '#engine';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';

const LINES = 2;
/** Room for the dots at the end of the last line. */
const DOTS = 44;

/** After how many characters a text has to end, so that its last line has `room` for dots; 0 when all of it fits. */
export function endOfTwoLines({ characters, width }: HTMLDivElement, room: number): number {
  const lines = [...new Set(characters.map(({ y }) => y))].sort((a, b) => a - b);
  if (lines.length <= LINES) return 0;
  const last = lines[LINES - 1]!;
  return characters.findIndex(({ x, y }) => y > last || (y === last && x >= width - room));
}

/** Writes a description; one that takes more than two lines ends with dots. */
export function writeBriefly(html: HTMLDivElement, text: string, colour: string, size: number) {
  const full = StrUtils.FmtHtm(text, colour, size);
  html.innerHTML = full;
  const cut = endOfTwoLines(html, DOTS);
  if (cut) html.innerHTML = cutMarkup(full, cut) + cStr('...', colour, size);
}
