/** The player's matches in the cross-server championship, latest stage first. */

import { handler } from '#engine';
import type { OnlyId } from '#logic/net/onlyId';
import type { stCrsChampionLog } from '#netData';
import { ReportWindow } from '../../windows/ReportWindow';
import { reportOf } from '../matches';
import { replay } from './AcrossMatchPage';
import { loggedMatch } from './acrossMatches';

export class ManagerCsChapionReport extends ReportWindow<readonly stCrsChampionLog[]> {
  OpenLay(logs: readonly stCrsChampionLog[]) {
    // Sorts a copy, since sort() works in place and the list belongs to the message. The round
    // decides between equal stages: stage 2 round 1 comes before stage 1 round 9.
    this.open([...logs].sort((a, b) => b.stage - a.stage || b.round - a.round));
  }

  protected shown() {
    const reports = this.m_Data!.map((log) => {
      // Without a fight id there is nothing to replay, so the report gets no handler.
      const play = Number(log.fightId) ? handler(this, this.play, [log.fightId]) : undefined;
      return reportOf(loggedMatch(log), play);
    });
    return { title: '战报', reports };
  }
  private play(fight: OnlyId) {
    this.TurnOff();
    replay(fight);
  }
}
