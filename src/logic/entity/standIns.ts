/** Lent heroes that stand in for the player's own ones, as sent by the server. */

class StandIns {
  /** Lent heroes by the player's own, and vice versa. */
  lentFor: Record<number, number> = {};
  ownOf: Record<number, number> = {};
  /** Whether the replacement is active, by the id of either. */
  isActive: Record<number, boolean> = {};

  /** Lets a lent hero stand in for one of the player's own, or for none if `own` is 0. */
  bind(lent: number, own: number, isActive: boolean) {
    this.release(lent);
    if (!own) return;
    this.lentFor[own] = lent;
    this.ownOf[lent] = own;
    this.isActive[own] = this.isActive[lent] = isActive;
  }
  release(lent: number) {
    const own = this.ownOf[lent]!;
    delete this.lentFor[own];
    delete this.ownOf[lent];
    for (const id of [lent, own]) delete this.isActive[id];
  }
}

export const standIns = new StandIns();
