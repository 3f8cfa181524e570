/** Shortens long texts to two lines. */

import { cutMarkup, type HTMLDivElement } from '#engine';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';

const LINES = 2;
/** Space for the ellipsis at the end of the last line, in px. */
const DOTS = 44;

/**
 * Returns the number of characters after which to cut a text so that its second line has `room` for
 * an ellipsis; 0 if it fits.
 */
export function endOfTwoLines({ characters, width }: HTMLDivElement, room: number): number {
  const lines = [...new Set(characters.map(({ y }) => y))].sort((a, b) => a - b);
  if (lines.length <= LINES) return 0;
  const last = lines[LINES - 1]!;
  return characters.findIndex(({ x, y }) => y > last || (y === last && x >= width - room));
}

/** Sets a description, shortened with an ellipsis if it needs more than two lines. */
export function writeBriefly(html: HTMLDivElement, text: string, colour: string, size: number) {
  const full = StrUtils.FmtHtm(text, colour, size);
  html.innerHTML = full;
  const cut = endOfTwoLines(html, DOTS);
  if (cut) html.innerHTML = cutMarkup(full, cut) + cStr('...', colour, size);
}
