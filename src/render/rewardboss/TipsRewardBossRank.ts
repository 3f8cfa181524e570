/** Who has hurt the wanted bosses most this evening, and what the places bring. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnTable } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Ranked } from '../runtime/runtime/RankRow';
import { ownRow } from '../windows/own';
import { prizeBands, type Ranking, RankingWindow } from '../windows/RankingWindow';
import { PlayerRBData } from './PlayerRBData';

const [TITLE, WHEN] = [260622, 260633];

export class TipsRewardBossRank extends RankingWindow {
  GetShowRankList(): Ranked[] {
    return (PlayerRBData.getMe().GetRankData()?.players ?? []).map(
      ({ simpleinfo, damage }, at) => ({
        ...{
          rank: at + 1,
          name: playerName(simpleinfo!.myname),
          value: StrUtils.ShowCoinStr(damage),
        },
        ...{ head: simpleinfo!.headId, player: `${simpleinfo!.onlyId}` },
      }),
    );
  }
  protected shown(): Ranking {
    const data = PlayerRBData.getMe();
    const rows = this.GetShowRankList();
    const own =
      rows.find(({ player }) => player === `${LoginDefine.s_LoginOnlyID}`) ??
      ownRow({ rank: Math.max(0, data.getMyRank()), value: StrUtils.ShowCoinStr(data.Damage) });
    const bands = CmnTable.GetLBList('rewardbossrank_cp');
    const prizes = prizeBands(bands.map(({ rank, prize }) => [rank, prize]));
    return { title: LT(TITLE), rows, own, prizes, when: LT(WHEN) };
  }
}
