/** Heroes shared in the chat, by the number in the link to each one. */

import type { ChatLine } from './chatText';

/** Older links no longer open anything. */
const MAX_KEPT = 500;

const lines = new Map<number, ChatLine>();
let count = 0;

export const sharedHeroes = {
  get: (number: number) => lines.get(number)?.sharecardinfo,

  /** The number of a line's hero. Links have no room for the channel and the place in it. */
  numberOf(line: ChatLine): number {
    for (const [number, one] of lines) if (one === line) return number;
    lines.set(++count, line);
    if (lines.size > MAX_KEPT) lines.delete(count - MAX_KEPT);
    return count;
  },

  clear: () => lines.clear(),
};
