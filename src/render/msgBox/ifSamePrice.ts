/** For questions about prices that rise with each purchase. */

import { type Handler, handler } from '#engine';

/**
 * Returns what happens when the player agrees: if a late answer has changed the price since the
 * question, it is asked again.
 */
export function ifSamePrice(
  priceNow: () => number,
  pay: () => unknown,
  askAgain: () => unknown,
): Handler {
  const price = priceNow();
  return handler(null, () => void (priceNow() === price ? pay() : askAgain()));
}
