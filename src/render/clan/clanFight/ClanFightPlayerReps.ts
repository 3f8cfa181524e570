/** A player's fights in the guild war, with replays. */

import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { VedioOperKind } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbClanBattleFightLog_Player, pbClanBattleFightLogInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { timeAgo } from '#utils/timeAgo';
import type { FightReport } from '../../runtime/runtime/ReportRow';
import { ReportWindow } from '../../windows/ReportWindow';
import { islandName } from './War';

/**
 * Message 31.67 opens the window with one player's fights. `shown` turns them into reports for
 * `ReportWindow`, and their buttons lead back to `replay`.
 */
export class ClanFightPlayerReps extends ReportWindow<pbClanBattleFightLog_Player> {
  protected override takes(): Takes {
    return { '31.67': (fights) => this.open(fights) };
  }
  /**
   * Missing `infos` are treated like an empty list, so the text about missing recordings is
   * supplied in both cases.
   */
  protected shown() {
    return {
      title: '战斗记录',
      reports: (this.m_Data?.infos ?? []).map((one) => this.reportOf(one)),
      // A player can have victories without a replay.
      nothing: '没有留下录像',
    };
  }

  /** The attacker is on the left. */
  private reportOf(info: pbClanBattleFightLogInfo): FightReport {
    // Attacker first, to match the sides below; the line break puts the two names under each
    // other.
    const names = [info.attackername, info.defendername].map((name) => playerName(name));
    // `fightwin` is seen from the attacker, so true makes "own" the winner, even if the player
    // whose list this is was defending. Without a `fightlogid` the report has neither `play` nor
    // `study`.
    return {
      own: { id: info.attackeroid, headId: info.attackerhead },
      foe: { id: info.defenderoid, headId: info.defenderhead },
      name: names.join('\n'),
      note: `${timeAgo(info.fighttime)} ${islandName(info.field)}`,
      winner: info.fightwin ? 'own' : 'foe',
      ...(info.fightlogid && {
        play: handler(this, this.replay, [info.fightlogid, VedioOperKind.VO_ClanFight]),
        study: handler(this, this.replay, [info.fightlogid, VedioOperKind.VO_Status]),
      }),
    };
  }

  /**
   * Both buttons end here and differ only in `source`. Watching the fight closes this window
   * first, while the statistics leave it open.
   */
  private replay(id: OnlyId, source: number) {
    if (source === VedioOperKind.VO_ClanFight) this.TurnOff();
    GlobalRef.s_Video.replay(TypeOfFight.TF_ClanFight, id, source);
  }
}
