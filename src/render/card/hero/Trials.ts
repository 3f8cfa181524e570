/** Heroes who are lent to the player for a time: each may stand in for one of his own. */

import type { Takes } from '#frame/Notice';
import type { pbQueryTryUseCardOpt, pbSyncTryUseCards } from '#netData';
import { HeroPart } from './HeroPart';

export class Trials extends HeroPart {
  /** Lent heroes by the heroes for whom they stand in, and the other way round. */
  lentFor: Record<number, number> = {};
  ownOf: Record<number, number> = {};
  /** Whether the stand-in fights now, by the id of either. */
  isActive: Record<number, boolean> = {};

  /** The server has told all there are. */
  sync({ updatecards }: Pick<pbSyncTryUseCards, 'updatecards'>) {
    this.lentFor = {};
    this.ownOf = {};
    this.isActive = {};
    for (const { bindonlyid, onlyid, iswork } of updatecards) this.note(bindonlyid, onlyid, iswork);
  }

  override takes(): Takes {
    return { '3.194': this.sync, '3.195': this.bound };
  }
  /** One of them was bound, or its bond changed. */
  private bound({ retcode, ...body }: pbQueryTryUseCardOpt) {
    if (retcode) return;
    this.note(body.bindcardonlyid, body.tryusecardonlyid, body.iswork);
    this.panel.refresh();
  }

  private note(own: number, lent: number, isActive: boolean) {
    this.lentFor[own] = lent;
    this.ownOf[lent] = own;
    this.isActive[own] = this.isActive[lent] = isActive;
  }
}
