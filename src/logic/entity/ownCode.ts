/** Personal gift code: six digits of the player's id, selected alike by client and server. */

import type { OnlyId } from '../net/onlyId';

const LENGTH = 6;
const STEP = 5;

/** Empty for ids that are too short. */
export function ownCode(id: OnlyId): string {
  const digits = String(id);
  if (digits.length <= LENGTH) return '';
  return Array.from({ length: LENGTH }, (_, n) =>
    digits.at(-1 - ((n * STEP) % digits.length)),
  ).join('');
}
