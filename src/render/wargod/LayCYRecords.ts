/**
 * Fights against the war god's boss: the player's own, and those of everyone who challenged or
 * hunted him.
 */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbCYFightRet, pbFightBriefing } from '#netData';
import { timeAgo } from '#utils/timeAgo';
import type { FightReport } from '../runtime/runtime/ReportRow';
import { type Reports, ReportWindow } from '../windows/ReportWindow';

/**
 * Turns the two lists of an answer into report rows with the boss as the opponent. Both lists go
 * through reportOf, and playing a row replays the fight by its index.
 */
const BOSS = { headId: 1071, level: 0 };
const NAME = '斗魁';

export class LayCYRecords extends ReportWindow<pbCYFightRet> {
  protected shown(): Reports {
    // cache1 has the player's own fights, whose rows show the boss's name instead. cache2 has
    // those of others.
    const { cache1, cache2 } = this.m_Data!;
    return {
      title: `${NAME}战绩`,
      // Own fights need no player name.
      reports: cache1.map((one) => ({ ...this.reportOf(one), name: NAME })),
      masters: cache2.map((one) => this.reportOf(one)),
    };
  }
  private reportOf({ fightindex, timetick, winside, leftPlayer }: pbFightBriefing): FightReport {
    // The player is expected on the left, and a briefing without leftPlayer throws here. A nonzero
    // winside therefore means that the boss has won.
    const { name, headid: headId, headframeid: frameId, level } = leftPlayer!;
    return {
      own: { headId, frameId, level },
      foe: BOSS,
      name,
      note: timeAgo(timetick),
      winner: winside ? 'foe' : 'own',
      play: handler(this, this.play, [fightindex]),
    };
  }
  private play(id: pbFightBriefing['fightindex']) {
    GlobalRef.s_Video.replay(TypeOfFight.TF_WARGOD, id, VedioOperKind.VO_CB);
  }
}
