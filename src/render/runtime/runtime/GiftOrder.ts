/**
 * Sorts a list of gifts, with claimable ones first. Claimed ones keep their position until `reset`,
 * as a repeated tap would otherwise hit the next row, which may lead to another page.
 */

import { type GiftState, giftStates } from './GiftRow';

export class GiftOrder {
  private readonly first = new Set<unknown>();

  reset() {
    this.first.clear();
  }

  /** Stable within a state. `keyOf` identifies a gift, or the series that it belongs to. */
  sort<One extends { state: GiftState }>(
    gifts: readonly One[],
    keyOf: (gift: One) => unknown,
  ): One[] {
    for (const gift of gifts) if (gift.state === 'ready') this.first.add(keyOf(gift));
    const rank = (gift: One) => (this.first.has(keyOf(gift)) ? 0 : giftStates.indexOf(gift.state));
    return [...gifts].sort((one, other) => rank(one) - rank(other));
  }
}
