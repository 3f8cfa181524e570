/** Ranking and prizes of the ladder. */

import { DEFENCE } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbSimpleRankInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { ownAmong, ownPower } from '../windows/own';
import { prizeBands, RankingWindow } from '../windows/RankingWindow';
import { titleOf } from './titles';

export class LayKFJJRank extends RankingWindow {
  protected shown() {
    // The place counts from 0 here, as in the ranking and the prize table. It is raised by 1 for
    // display only, while titleOf gets it unchanged.
    const { m_Rank: place, ranking } = GlobalRef.s_KF_Race;
    const rows = ranking.map(rowOf);
    // The own row is prepared from local data, with the power of the defence line-up, and handed
    // over together with the listed rows.
    const own = ownAmong(rows, {
      rank: place + 1,
      note: noteOf(GlobalData.MyLev(), place),
      value: StrUtils.ToPower(ownPower(DEFENCE)),
    });
    return { title: '天梯排行', rows, own, prizes: prizes(), when: '每天0点寄到信箱' };
  }
}

const noteOf = (level: number, place: number) => `${StrUtils.ToLev(level)}　${titleOf(place)}`;

/**
 * Turns a ranking entry into a window row. Rank 0 becomes 1, but the note is built from the raw
 * rank because titleOf counts from 0.
 */
export const rowOf = ({
  rank,
  name,
  lev,
  fightscore,
  headid,
  headframeid,
  onlyid,
}: pbSimpleRankInfo) => ({
  rank: rank + 1,
  name: playerName(name),
  note: noteOf(lev, rank),
  value: StrUtils.ToPower(fightscore),
  head: headid,
  frame: headframeid,
  player: onlyid,
});

/**
 * Prize ranks are raised by 1 as well, so the bands match the places shown in the rows.
 */
const prizes = () =>
  prizeBands(CmnTable.GetLBList('kuafu_tiantiprize_cp').map(({ rank, rwd }) => [rank + 1, rwd]));
