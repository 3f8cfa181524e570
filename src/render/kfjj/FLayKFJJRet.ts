/** Result of a ladder challenge: new rank and rewards. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbQueryTianTiFightRet } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { DuelWindow } from '../windows/DuelWindow';
import { ownSide } from '../windows/own';

const UNLISTED = 100430;

export class FLayKFJJRet extends DuelWindow<pbQueryTianTiFightRet> {
  protected shown() {
    const { fightresult, targetLevel: level, prizeitem, myoldrank, mynewrank } = this.m_Data!;
    const { win, rightside } = fightresult!;
    // Ranks count from 0 and a negative one means unlisted. Going from 9 to 4 shows place 5 with a
    // climb of 5; a player who had no rank before shows no climb, as there is nothing to subtract
    // from.
    const climbed = myoldrank < 0 ? 0 : myoldrank - mynewrank;
    return {
      isWon: win,
      own: ownSide(),
      foe: {
        name: playerName(rightside?.playername ?? ''),
        head: {
          headId: rightside?.headid ?? 0,
          frameId: rightside?.headframeid ?? 0,
          level,
        },
      },
      changes: [
        { word: '名次', value: mynewrank < 0 ? LT(UNLISTED) : mynewrank + 1, change: climbed },
      ],
      items: thingsOf(prizeitem),
    };
  }

  /**
   * Statistics and replay both use the fight result that came with this window's data, so neither
   * asks for a new challenge.
   */
  protected override showStatistics() {
    classOf('MgrFightStatic').getMe().OpenStatic(this.m_Data!.fightresult!);
  }
  protected override playAgain() {
    // Feeds the stored result to the fight handler again.
    GlobalRef.s_HandleFight.ParseFightMsg(this.m_Data!.fightresult!, true);
  }
}
