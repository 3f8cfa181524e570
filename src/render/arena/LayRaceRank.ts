/** The arena's ranking, and what its places bring. */

import { ATTACK } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { lineUps } from '#logic/entity/LineUps';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stRaceListInfo, stRaceRankList } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { ownRow } from '../windows/own';
import { prizeBands, RankingWindow } from '../windows/RankingWindow';

const Text = { points: 250052, when: 250054 };

export class LayRaceRank extends RankingWindow<stRaceRankList> {
  protected shown() {
    const { rankindex = 0, racepoint = 0 } = GlobalRef.s_RaceMgr.RaceInfo ?? {};
    const points = (count: number) => LT(Text.points, [count]);
    const noteOf = (level: number, might: number) =>
      `${StrUtils.ToLev(level)}　战力 ${StrUtils.ShowCoinStr(might)}`;
    const rowOf = (one: stRaceListInfo, at: number) => ({
      rank: at + 1,
      name: playerName(one.name),
      note: noteOf(one.lev, one.fightscore),
      value: points(one.racepoint),
      head: one.headId,
    });
    const own = ownRow({
      rank: Math.max(0, rankindex),
      note: noteOf(GlobalData.MyLev(), lineUps.scoreOf(ATTACK) || lineUps.scoreOf(0)),
      value: points(racepoint),
    });
    return {
      title: '竞技排行',
      rows: this.m_Data!.infos.map(rowOf),
      own,
      prizes: prizes(),
      when: LT(Text.when),
    };
  }
}

/** Each day's. */
const prizes = () =>
  prizeBands(CmnTable.GetLBList('raceprize_cp').map(({ id, rwd4Daily }) => [id, rwd4Daily]));
