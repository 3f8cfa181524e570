/** For which of the player's own heroes those stand in who are lent to him, as the server tells it. */

import type { pbSyncTryUseCards } from '#netData';

class StandIns {
  /** Lent heroes by those for whom they stand in, and the other way round. */
  lentFor: Record<number, number> = {};
  ownOf: Record<number, number> = {};
  /** Whether one stands in now, by the id of either. */
  isActive: Record<number, boolean> = {};

  /** All that there are. */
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
