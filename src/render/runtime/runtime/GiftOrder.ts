/**
 * Orders a list of gifts: those to claim first. A claimed one keeps its place until `reset`, as a further tap there would hit
 * the next row, which may lead to another page.
 */

import { type GiftState, giftStates } from './GiftRow';

export class GiftOrder {
  private readonly first = new Set<unknown>();

  reset() {
    this.first.clear();
  }

  /** Within a state they keep their order. `keyOf` identifies a gift, or the series of which it is the next. */
  sort<One extends { state: GiftState }>(
    gifts: readonly One[],
    keyOf: (gift: One) => unknown,
  ): One[] {
    for (const gift of gifts) if (gift.state === 'ready') this.first.add(keyOf(gift));
    const rank = (gift: One) => (this.first.has(keyOf(gift)) ? 0 : giftStates.indexOf(gift.state));
    return [...gifts].sort((one, other) => rank(one) - rank(other));
  }
}
