/** Result of a single raid. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbFightResult, pbRTRobResult } from '#netData';
import { playerName } from '#utils/playerName';
import { DuelWindow } from '../windows/DuelWindow';
import { ownSide } from '../windows/own';

export interface Raid {
  record: pbFightResult;
  result: pbRTRobResult;
}

export const [NOTHING, FOUND, LOST] = [0, 1, 2];

/** All rewards of a raid, starting with the piece if there is one. */
export const broughtBy = ({ resulttype, pieceid, speitems }: pbRTRobResult) =>
  thingsOf([
    ...(resulttype === FOUND ? [[pieceid, 1] as const] : []),
    ...speitems.map(({ itemid, itemcount }) => [itemid, itemcount] as const),
  ]);

export class RobResPanel extends DuelWindow<Raid> {
  protected shown() {
    const { record, result } = this.m_Data!;
    const { playername = '', headid = 0, headframeid = 0, level = 0 } = record.rightside ?? {};
    const word = CmnTable.GetItemLB(result.pieceid)?.name ?? '';
    const isWon = result.resulttype !== LOST;
    return {
      isWon,
      changes: isWon ? [{ word, value: result.resulttype === FOUND ? '到手' : '没找到' }] : [],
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
