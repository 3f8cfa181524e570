/** The fights of a match in the war god season, with replays. */

import { type Handler, handler } from '#engine';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbWGFFightInfo } from '#netData';
import { type Reports, ReportWindow } from '../windows/ReportWindow';
import { shownMatch } from './warGodMatches';

/**
 * The caller supplies the match and a handler that starts a replay. The window turns each section
 * into one report and passes the chosen record back to that handler.
 */
export class TipFightRec extends ReportWindow<{ info: pbWGFFightInfo; play: Handler }> {
  protected shown(): Reports {
    const { info } = this.m_Data!;
    const { title, sides } = shownMatch(info);
    const [left, right] = sides;
    // The left player is always shown as own, whoever is watching. A record of 0 gets no handler,
    // so that fight has no replay.
    return {
      title,
      reports: info.sectioninfos.map(({ sectionid, winside, fightrecord }) => ({
        own: left.head,
        foe: right!.head,
        name: left.name,
        note: `对 ${right!.name} 第${sectionid}局`,
        winner: winside ? 'foe' : 'own',
        play: Number(fightrecord) ? handler(this, this.play, [fightrecord]) : undefined,
      })),
    };
  }
  private play(fight: OnlyId) {
    // Closes before the replay starts; m_Data is read afterwards and has to outlast the closing.
    this.TurnOff();
    this.m_Data!.play.run(fight);
  }
}
