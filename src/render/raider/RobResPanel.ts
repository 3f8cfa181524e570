/** Result of a single raid. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { RaidOutcome, rewardsFor } from '#logic/entity/raids';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbFightResult, pbRTRobResult } from '#netData';
import { pairsOf } from '#utils/pairs';
import { playerName } from '#utils/playerName';
import { DuelWindow } from '../windows/DuelWindow';
import { ownSide } from '../windows/own';

/**
 * Shows how one raid ended, taking the foe from the fight record and the rewards from the result.
 * Both travel together as a Raid, which arrives after the played fight or at once if it was
 * skipped. The window keeps the record, so statistics and replay work from it without asking the
 * server again.
 */
export interface Raid {
  record: pbFightResult;
  result: pbRTRobResult;
}

/** All rewards of a raid, starting with the piece if there is one. */
export const broughtBy = ({ resulttype, pieceid, speitems }: pbRTRobResult) =>
  thingsOf([
    ...(resulttype === RaidOutcome.found ? [[pieceid, 1] as const] : []),
    ...rewardsFor(resulttype),
    ...pairsOf(speitems),
  ]);

export class RobResPanel extends DuelWindow<Raid> {
  protected override readonly closesByItself = false;

  protected shown() {
    const { record, result } = this.m_Data!;
    // A record without a right side still gives a foe, with an empty name and zeros.
    const { playername = '', headid = 0, headframeid = 0, level = 0 } = record.rightside ?? {};
    const word = CmnTable.GetItemLB(result.pieceid)?.name ?? '';
    // A fight won without finding the piece counts as won too; only the word beside the piece
    // differs.
    const isWon = result.resulttype !== RaidOutcome.lost;
    return {
      isWon,
      changes: isWon
        ? [{ word, value: result.resulttype === RaidOutcome.found ? '到手' : '没找到' }]
        : [],
      own: ownSide(),
      foe: { name: playerName(playername), head: { headId: headid, frameId: headframeid, level } },
      items: broughtBy(result),
    };
  }

  protected override showStatistics() {
    classOf('MgrFightStatic').getMe().OpenStatic(this.m_Data!.record);
  }
  protected override playAgain() {
    GlobalRef.s_HandleFight.ParseFightMsg(this.m_Data!.record, true);
  }
}
