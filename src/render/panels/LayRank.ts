/** Ranking of the endless trial with its daily prizes. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stQueryRank_Ret } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { ownAmong } from '../windows/own';
import { prizeBands, RankingWindow } from '../windows/RankingWindow';

/**
 * Requests the ranking and turns the answer into rows, the player's own row and prize bands for
 * the ranking window. The window opens with the reply, so shown reads the ranking from m_Data. The
 * player's own rank, level and wave come from local state instead.
 */
export class LayRank extends RankingWindow<stQueryRank_Ret> {
  /** Requests the ranking and opens with the answer. */
  ask(_type: number) {
    this.send2svr('16.1', { _type }, (ranking) => this.open(ranking));
  }

  protected shown() {
    const man = GlobalRef.s_WuJingMgr;
    // Ranks are counted from the position, so the first entry gets 1 and the order of the answer
    // must be kept.
    const rows = this.m_Data!.info.map((info, at) => ({
      rank: at + 1,
      name: playerName(info.szName),
      note: StrUtils.ToLev(info.dwLevel),
      value: `${info.dwValue}波`,
      head: info.headId,
      frame: info.headframeid,
      player: info.guid,
    }));
    const own = ownAmong(rows, {
      rank: man.rankIndex,
      note: StrUtils.ToLev(GlobalData.MyLev()),
      value: `${man.topFloor}波`,
    });
    const bands = CmnTable.GetLBList('endlessfightprize_cp');
    // Rewrites the separators of the table's rewards for prizeBands: "1,10;2,5" becomes
    // "1_10|2_5".
    const prizes = prizeBands(
      bands.map(({ id, rwd }) => [id, rwd.replaceAll(',', '_').replaceAll(';', '|')]),
    );
    return { title: '试炼排行', rows, own, prizes, when: '每天0:00发放' };
  }
}
