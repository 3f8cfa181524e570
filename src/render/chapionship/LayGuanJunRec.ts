/** A match of the city championship: the player's own or one selected in the bracket. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Versus } from '#logic/entity/championships';
import { MatchPage } from './MatchPage';
import type { ShownMatch } from './matches';

export class LayGuanJunRec extends MatchPage {
  private given: ShownMatch | undefined;
  /** Whether a championship has run while the page was open: then its last match stays. */
  private hasRun = false;

  showMatch(match: ShownMatch) {
    this.given = match;
    this.TurnOn();
  }
  override Closed() {
    super.Closed();
    this.given = undefined;
    this.hasRun = false;
  }

  protected match(): ShownMatch | undefined {
    const { s_GJSMgr: page } = GlobalRef;
    this.hasRun ||= page.StateOn;
    if (this.given || !this.hasRun) return this.given;
    return page.matchOf(Versus.own) ?? page.matchOf(Versus.last);
  }
  protected moment() {
    return GlobalRef.s_GJSMgr.moment();
  }

  protected watch({ id }: ShownMatch) {
    GlobalRef.s_GJSMgr.askForFight(id);
  }
  protected showStatistics({ id }: ShownMatch) {
    GlobalRef.s_GJSMgr.askForFight(id, true);
  }
}
