/** The player's matches in the city championship, latest stage first. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbClFightSingle } from '#netData';
import { ReportWindow } from '../windows/ReportWindow';
import { reportOf } from './matches';

/**
 * Turns the fights it is given into report entries through GlobalRef.s_GJSMgr, which adds their
 * results, and offers a replay for those that are kept.
 */
export class PanelChapionReport extends ReportWindow<readonly pbClFightSingle[]> {
  OpenLay(fights: readonly pbClFightSingle[]) {
    // Sorts a copy, leaving the caller's list alone. Period 3, round 1 comes before period 3,
    // round 0.
    this.open([...fights].sort((a, b) => b.period - a.period || b.round - a.round));
  }

  protected shown() {
    const matches = this.m_Data!.map((fight) => GlobalRef.s_GJSMgr.shown(fight));
    const reports = matches.map((one) =>
      reportOf(one, one.isKept ? handler(this, this.play, [one.id]) : undefined),
    );
    return { title: '战报', reports };
  }
  private play(id: number) {
    this.TurnOff();
    GlobalRef.s_GJSMgr.askForFight(id);
  }
}
