/** The ranking of the city's championship, and what its places bring. */

import { ATTACK } from '#enmu/card';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalData } from '#logic/data/GlobalData';
import { lineUps } from '#logic/entity/LineUps';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbClChartSingle, pbClQueryChart } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { ownRow } from '../windows/own';
import { prizeBands, RankingWindow } from '../windows/RankingWindow';

const Text = { points: 250052, when: 250701 };

export const mightOf = (level: number, might: number) =>
  `${StrUtils.ToLev(level)}　战力 ${StrUtils.ShowCoinStr(might)}`;
export const ownMight = () =>
  mightOf(GlobalData.MyLev(), lineUps.scoreOf(ATTACK) || lineUps.scoreOf(0));

export class LayGuanJunRank extends RankingWindow<pbClQueryChart> {
  protected shown() {
    const { infos } = this.m_Data!;
    const points = (count: number) => LT(Text.points, [count]);
    const rows = infos.map((one: pbClChartSingle, at) => ({
      rank: at + 1,
      name: playerName(one.name),
      note: mightOf(one.lev, one.fightscore),
      value: points(one.championpoint),
      head: one.headId,
    }));
    const at = infos.findIndex(({ onlyid }) => onlyid === LoginDefine.s_LoginOnlyID);
    const own = ownRow({
      rank: at + 1,
      note: ownMight(),
      value: at < 0 ? '--' : points(infos[at]!.championpoint),
    });
    const bands = CmnTable.GetLBList('guanjunprize_cp_utf8');
    return {
      title: '冠军赛排行',
      rows,
      own,
      prizes: prizeBands(bands.map(({ index, showRwd }) => [index, showRwd])),
      when: LT(Text.when),
    };
  }
}
