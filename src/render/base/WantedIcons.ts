/**
 * Who wants which icon of an event shown, in the city or above the hunt, by its row in the table "zhujiemianicon_cp". A
 * feature may ask long before it is open, and before the icon can be seen.
 */

import { isUnlocked } from './RedDotBinder';

export class WantedIcons {
  private readonly senders = new Map<number, Set<unknown>>();

  want(id: number, isWanted: boolean, sender: unknown) {
    const senders = this.senders.get(id) ?? new Set();
    this.senders.set(id, senders);
    if (isWanted) senders.add(sender);
    else senders.delete(sender);
  }
  /** Nobody wants it any more. */
  drop(id: number) {
    this.senders.delete(id);
  }
  /** Whether anybody wants it whose feature is open to the player. */
  has(id: number): boolean {
    return [...(this.senders.get(id) ?? [])].some(isUnlocked);
  }
}
