/** The player's matches in the war god season, newest first. */

import { handler } from '#engine';
import type { pbWGFFightInfo } from '#netData';
import { reportOf } from '../chapionship/matches';
import { type Reports, ReportWindow } from '../windows/ReportWindow';
import { LayCYVsInfo } from './LayCYVsInfo';
import { shownMatch } from './warGodMatches';

/**
 * Turns the player's matches into report rows. Choosing one closes this window and opens the match
 * page.
 */
export class LayCYLog extends ReportWindow<readonly pbWGFFightInfo[]> {
  protected shown(): Reports {
    // An entry with a single player is a bye, which has no fight to report.
    const fought = this.m_Data!.filter(({ playerinfos }) => playerinfos.length > 1);
    const reports = fought.map((info) =>
      reportOf(shownMatch(info), handler(this, this.look, [info])),
    );
    // map made a new array, so reversing in place leaves m_Data untouched.
    return { title: '我的战绩', reports: reports.reverse() };
  }
  private look(info: pbWGFFightInfo) {
    this.TurnOff();
    LayCYVsInfo.getMe().look(info);
  }
}
