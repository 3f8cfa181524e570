/** Replays of other players' victories in a chapter of the challenge book, fastest first. */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { stGuoguanzhanjiangRecord } from '#netData';
import { playerName } from '#utils/playerName';
import { type Reports, ReportWindow } from '../windows/ReportWindow';

/**
 * Turns the records from the server into rows for ReportWindow, in the order in which they arrive.
 * Each row carries a handler bound to its own fight id, so choosing a replay leads to play, which
 * passes that id to s_Video.
 */
export class LayBookRecords extends ReportWindow<stGuoguanzhanjiangRecord> {
  protected shown(): Reports {
    const { indexVal, logs } = this.m_Data!;
    // indexVal is the index of the table row, not the chapter's number within its round. The row
    // must exist, as destructuring undefined would throw.
    const { nameBoss, bossID } = GetLB('tiaozhanshu_cp').getDetail(indexVal)!;
    return {
      title: `${nameBoss}通关记录`,
      reports: logs.map(
        ({ szName, headId, headFrameId: frameId, lev: level, rounds, fightId }) => ({
          own: { headId, frameId, level },
          foe: { headId: `head_${bossID}` },
          name: playerName(szName),
          note: `${rounds}回合`,
          winner: 'own',
          play: handler(this, this.play, [fightId]),
        }),
      ),
    };
  }
  private play(fight: OnlyId) {
    GlobalRef.s_Video.replay(TypeOfFight.TF_TIAOZHANSHU, fight, VedioOperKind.VO_FightBook);
  }
}
