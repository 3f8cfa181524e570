/** Reports of the player's arena fights, as attacker and defender. */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ArenaReport } from '#logic/entity/arena';
import { arenaReport } from '#logic/entity/bots';
import type { pbRaceFightLog, pbRaceFightSave } from '#netData';
import { playerName } from '#utils/playerName';
import { timeAgo } from '#utils/timeAgo';
import { ReportWindow } from '../windows/ReportWindow';

export class LayRaceRec extends ReportWindow<pbRaceFightSave> {
  protected shown() {
    return {
      title: '战报',
      reports: this.m_Data!.infos.map((one) => this.reportOf(arenaReport(one))),
    };
  }

  private reportOf(log: pbRaceFightLog) {
    // `resulttype` tells two things at once: who attacked and who won. `fell` and `held` are
    // attacks on the player, `won` and `held` are victories. So `held` adds the words about being
    // challenged and also makes `own` the winner.
    const { resulttype: how, changepoing: points, thetime, targetonlyid: id } = log;
    const isHis = how === ArenaReport.fell || how === ArenaReport.held;
    const hasWon = how === ArenaReport.won || how === ArenaReport.held;
    // The foe's `id` and the `play` button are left out entirely if the log has no player id or no
    // fight index.
    return {
      own: { headId: log.myheadId, frameId: log.myheadframeid, level: log.mylevel },
      foe: {
        ...(id && { id }),
        headId: log.targetheadId,
        frameId: log.targetheadframeid,
        level: log.targetlevel,
      },
      name: playerName(log.targetname),
      note: `${timeAgo(thetime)}${isHis ? '，来挑战你' : ''}`,
      winner: hasWon ? ('own' as const) : ('foe' as const),
      points,
      ...(log.fightindex && { play: handler(this, this.play, [log]) }),
    };
  }

  /**
   * Closes the reports before the replay starts. `reportOf` offers this only for logs with a
   * `fightindex`.
   */
  private play({ fightindex }: pbRaceFightLog) {
    this.TurnOff();
    GlobalRef.s_Video.replay(TypeOfFight.TF_JJC, fightindex, VedioOperKind.VO_JJC);
  }
}
