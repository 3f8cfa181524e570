/** Sets a message in the middle of a dialog. */

import type { HTMLDivElement } from '#engine';

const STEP = 12;

/** The message's lines get about the same length, so that no single sign is left for the last one. */
export function setMessage(text: HTMLDivElement, html: string, room: number) {
  text.width = room;
  text.innerHTML = html;
  const { height } = text;
  while (text.height === height && text.width > room / 2) text.width -= STEP;
  if (text.height !== height) text.width += STEP;
}
