/** Result of an arena fight: change of points, and rewards. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbRaceFightResult2Game } from '#netData';
import { playerName } from '#utils/playerName';
import { DuelWindow } from '../windows/DuelWindow';
import { ownSide } from '../windows/own';

/**
 * `MgrJingjichang.showResult` opens this window, once both the fight has ended and its result has
 * arrived.
 */
export class LayFightRet extends DuelWindow<pbRaceFightResult2Game> {
  protected shown() {
    const result = this.m_Data!;
    const { myfinalracepoint: points, mychangeracepoint: change, mycwincount: streak } = result;
    return {
      isWon: result.iswin,
      own: ownSide(),
      foe: {
        name: playerName(result.targetname),
        head: {
          headId: result.headid,
          frameId: result.targetheadframe,
          level: result.targetlev,
        },
      },
      changes: [
        { word: '积分', value: points, change },
        ...(streak > 1 ? [{ word: '连胜', value: streak }] : []),
      ],
      items: thingsOf(result.items),
    };
  }

  /**
   * The fight last kept by the arena's field. It may be missing, and then the statistics and the
   * replay below do nothing.
   */
  private get record() {
    return GlobalRef.s_RaceField.m_LastFight;
  }
  protected override showStatistics() {
    if (this.record) classOf('MgrFightStatic').getMe().OpenStatic(this.record);
  }
  protected override playAgain() {
    if (this.record) GlobalRef.s_HandleFight.ParseFightMsg(this.record, true);
  }
}
