/** The gift code that only one player can use: six of his id's digits, which client and server pick alike. */

import type { OnlyId } from '../net/onlyId';

const LENGTH = 6;
const STEP = 5;

/** Nothing for ids that are too short for one. */
export function ownCode(id: OnlyId): string {
  const digits = String(id);
  if (digits.length <= LENGTH) return '';
  return Array.from({ length: LENGTH }, (_, n) =>
    digits.at(-1 - ((n * STEP) % digits.length)),
  ).join('');
}
