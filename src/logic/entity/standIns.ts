/** Lent heroes that stand in for the player's own ones, as sent by the server. */

import type { pbSyncTryUseCards } from '#netData';

class StandIns {
  /** Lent heroes by the player's own, and vice versa. */
  lentFor: Record<number, number> = {};
  ownOf: Record<number, number> = {};
  /** Whether the replacement is active, by the id of either. */
  isActive: Record<number, boolean> = {};

  /** Replaces all entries. */
  sync({ updatecards }: Pick<pbSyncTryUseCards, 'updatecards'>) {
    this.lentFor = {};
    this.ownOf = {};
    this.isActive = {};
    for (const { bindonlyid: own, onlyid: lent, iswork } of updatecards) {
      if (!own) continue;
      this.lentFor[own] = lent;
      this.ownOf[lent] = own;
      this.isActive[own] = this.isActive[lent] = iswork;
    }
  }
}

export const standIns = new StandIns();
