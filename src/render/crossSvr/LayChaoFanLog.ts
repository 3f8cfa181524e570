/** Ranked matches, of the player or of the top players. */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { rankedReport } from '#logic/entity/bots';
import { gradeOf } from '#logic/entity/ranked';
import type {
  stDwrBattleLogDetail,
  stDwrBattleSideDetail,
  stReturnDuanweiBattleLog,
} from '#netData';
import { playerName } from '#utils/playerName';
import { timeAgo } from '#utils/timeAgo';
import { NO_MASTERS, ReportWindow } from '../windows/ReportWindow';

const headOf = ({ headId, nHeadFarmeId: frameId, lev: level }: stDwrBattleSideDetail) => ({
  headId,
  frameId,
  level,
});

export class LayChaoFanLog extends ReportWindow<stReturnDuanweiBattleLog> {
  /**
   * Lists of top players have their own text for an empty list; otherwise the window's default
   * stays in place.
   */
  protected shown() {
    const { bMaster, info } = this.m_Data!;
    return {
      title: bMaster ? '高手对局' : '战斗记录',
      reports: info.map((one) => this.reportOf(rankedReport(one), !!bMaster)),
      ...(bMaster && { nothing: NO_MASTERS }),
    };
  }

  /**
   * The left side is treated as the player's own, so both sides must be present. Among top players
   * neither is the reader, so both names are shown, one per line; otherwise the opponent's name is
   * enough. Whatever isn't a win for the left side counts as won by the right. Matches without a
   * fight id get no replay button.
   */
  private reportOf({ dwTime, fightId, left, right }: stDwrBattleLogDetail, isOfMasters: boolean) {
    const [own, foe] = [left!, right!];
    const names = [own, foe].map(({ szName }) => playerName(szName));
    return {
      own: headOf(own),
      foe: headOf(foe),
      name: isOfMasters ? names.join('\n') : names[1]!,
      note: `${timeAgo(dwTime)} ${gradeOf(foe.dwId)?.name ?? ''}`,
      winner: own.win ? ('own' as const) : ('foe' as const),
      ...(fightId && { play: handler(this, this.play, [fightId]) }),
    };
  }

  /**
   * The window closes before the replay takes over.
   */
  private play(id: number | string) {
    this.TurnOff();
    GlobalRef.s_Video.replay(TypeOfFight.TF_KUAFUJINGJI, id, VedioOperKind.VO_ChaoFan);
  }
}
