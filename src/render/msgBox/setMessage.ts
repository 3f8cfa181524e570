/** Sets the message of a dialog. */

import type { HTMLDivElement } from '#engine';

const STEP = 12;

/** Balances the length of the lines, so that the last one doesn't consist of a single character. */
export function setMessage(text: HTMLDivElement, html: string, room: number) {
  text.width = room;
  text.innerHTML = html;
  const { height } = text;
  while (text.height === height && text.width > room / 2) text.width -= STEP;
  if (text.height !== height) text.width += STEP;
}
