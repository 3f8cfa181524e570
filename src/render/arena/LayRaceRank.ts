/** The arena's ranking, with the rewards for ranks. */

import { DEFENCE } from '#enmu/card';
import { arenaPlace } from '#logic/entity/bots';
import { standings } from '#logic/entity/standings';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stRaceListInfo, stRaceRankList } from '#netData';
import { playerName } from '#utils/playerName';
import { ownAmong, ownPowerNote } from '../windows/own';
import { powerNote, prizeBands, RankingWindow } from '../windows/RankingWindow';

/**
 * Opened by `MgrJingjichang` with the answer to its ranking request, the same message that fills
 * `LayRaceTop3`.
 */
export class LayRaceRank extends RankingWindow<stRaceRankList> {
  protected shown() {
    const points = (count: number) => `${count}分`;
    const rowOf = (info: stRaceListInfo, at: number) => ({
      rank: at + 1,
      name: playerName(info.name),
      note: powerNote(info.lev, info.fightscore),
      value: points(info.racepoint),
      head: info.headId,
      frame: info.headframe,
      player: info.onlyid,
    });
    // The rank is counted from the position in `infos`, so nothing may reorder or filter the list
    // before `rowOf`: index 0 becomes rank 1.
    const rows = this.m_Data!.infos.map(arenaPlace).map(rowOf);
    // Place and points come from `standings.arena`, not from the ranking message, and the power
    // noted is that of the defending line-up.
    const own = ownAmong(rows, {
      rank: standings.arena.place,
      note: ownPowerNote(DEFENCE),
      value: points(standings.arena.points),
    });
    return {
      title: '竞技排行',
      rows,
      own,
      prizes: prizes(),
      when: '每天0点寄到信箱，季末另有一份',
    };
  }
}

/** Daily rewards. */
const prizes = () =>
  prizeBands(CmnTable.GetLBList('raceprize_cp').map(({ id, rwd4Daily }) => [id, rwd4Daily]));
